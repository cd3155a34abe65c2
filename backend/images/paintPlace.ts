import { createSeededChoices } from './createSeededChoices'
import {
  arc,
  below,
  box,
  corners,
  ellipse,
  everywhere,
  type Outline,
  paint,
  type Shape,
  turned,
  withHole,
} from './paint'

const wave = (height: number, depth = 2, length = 4) => below((x) => height + depth * Math.sin(x / length))
const hill = (top: number, summit = 50) => below((x) => top + ((x - summit) / 14) ** 2)
const arch = (width: number, top: number, bottom: number): Outline => [
  ...arc(50, top + width, width, width, 180, 360),
  ...corners(50 + width, bottom, 50 - width, bottom),
]
const tree = (x: number, foot: number, height: number, colour: string): Shape[] => [
  ['#7a5238', box(x - 1.5, foot - height / 3, x + 1.5, foot)],
  [colour, ellipse(x, foot - height * 0.62, height * 0.3, height * 0.4)],
]
const house = (left: number, top: number, width: number, wall: string, roof: string): Shape[] => [
  [wall, box(left, top, left + width, 84)],
  [roof, corners(left - 3, top, left + width / 2, top - width * 0.7, left + width + 3, top)],
  ['#fff3c4', box(left + width * 0.3, top + 8, left + width * 0.7, top + 8 + width * 0.45)],
]

/** What is drawn for words in a name. The first match counts. */
const SUBJECTS: readonly (readonly [words: RegExp, shapes: readonly Shape[]])[] = [
  [
    /mill/,
    [
      ['#bfe6f5', everywhere],
      ['#7cc47f', hill(76)],
      ['#fffaf0', corners(40, 36, 60, 36, 66, 84, 34, 84)],
      ['#b5533c', [...arc(50, 37, 12, 13, 180, 360)]],
      ['#7a5238', arch(5, 70, 84)],
      ...[20, 110, 200, 290].map(
        (angle): Shape => ['#5b4a42', turned(box(48.5, 2, 55, 36), angle, [50, 36])],
      ),
      ['#2f2a35', ellipse(50, 36, 3)],
    ],
  ],
  [
    /harbou?r|sail|boat/,
    [
      ['#ffd9a0', everywhere],
      ['#f77f4f', ellipse(74, 30, 11)],
      ['#ffffff', corners(48, 14, 48, 62, 18, 62)],
      ['#e4405f', corners(53, 24, 53, 62, 76, 62)],
      ['#4a3b38', box(48.5, 10, 51.5, 68)],
      ['#7a3e2c', corners(14, 66, 86, 66, 74, 84, 26, 84)],
      ['#2a7f9e', wave(78)],
      ['#1c617c', wave(89, 2, 5)],
    ],
  ],
  [
    /river/,
    [
      ['#ffe3b8', everywhere],
      ['#f4845f', ellipse(30, 27, 10)],
      ['#3f8f6b', hill(40, 86)],
      ['#6dbb6a', hill(46, 20)],
      ['#2f8fd0', corners(50, 48, 56, 48, 66, 57, 50, 67, 60, 78, 92, 100, 36, 100, 28, 80, 30, 67, 50, 57)],
      ...tree(20, 78, 32, '#2f7d5b'),
      ...tree(80, 76, 28, '#2f7d5b'),
    ],
  ],
  [
    /lake/,
    [
      ['#cdeefa', everywhere],
      ['#ffd166', ellipse(76, 22, 10)],
      ['#7a93b8', corners(-6, 62, 28, 18, 62, 62)],
      ['#ffffff', corners(28, 18, 38, 31, 31, 30, 27, 35, 19, 30)],
      ['#5f7ba6', corners(36, 62, 70, 34, 108, 62)],
      ['#4fa873', below(() => 58)],
      ['#2f8fd0', ellipse(50, 82, 52, 19)],
      ['#8fd0f2', box(24, 76, 52, 79, 1.5)],
      ['#8fd0f2', box(46, 86, 80, 89, 1.5)],
    ],
  ],
  [
    /night|owl/,
    [
      ['#232a5c', everywhere],
      ['#f7e3a1', ellipse(80, 32, 10)],
      ['#232a5c', ellipse(75, 29, 9)],
      ['#8a6248', corners(28, 20, 42, 34, 58, 34, 72, 20, 74, 50, 26, 50)],
      ['#8a6248', ellipse(50, 58, 25, 31)],
      ['#d9b48c', ellipse(50, 68, 15, 19)],
      ...[39, 61].flatMap((x): Shape[] => [
        ['#fff6dc', ellipse(x, 46, 11)],
        ['#1b1a2b', ellipse(x, 46, 5.5)],
      ]),
      ['#f2a541', corners(45, 52, 55, 52, 50, 62)],
      ['#5b3f30', box(8, 87, 92, 93, 3)],
    ],
  ],
  [
    /museum/,
    [
      ['#f6c9a8', everywhere],
      ['#fffaf0', corners(10, 40, 50, 16, 90, 40)],
      ['#d98f6a', ellipse(50, 31, 5)],
      ['#fffaf0', box(14, 42, 86, 48)],
      ...[18, 36, 54, 72].map((left): Shape => ['#fffaf0', box(left, 50, left + 10, 78)]),
      ['#fffaf0', box(12, 80, 88, 85)],
      ['#e6d3c0', box(6, 86, 94, 92)],
    ],
  ],
  [
    /train|station/,
    [
      ['#b8d8e8', everywhere],
      ['#5b5f6b', corners(36, 78, 64, 78, 86, 100, 14, 100)],
      ['#c93a3f', box(24, 12, 76, 84, 14)],
      ['#22344f', box(31, 22, 69, 48, 6)],
      ['#9fd4ea', corners(34, 25, 52, 25, 40, 45, 34, 45)],
      ['#ffffff', box(24, 55, 76, 60)],
      ['#ffe27a', ellipse(34, 70, 5)],
      ['#ffe27a', ellipse(66, 70, 5)],
    ],
  ],
  [
    /town|city/,
    [
      ['#a9dcef', everywhere],
      ...house(38, 40, 24, '#f2b84b', '#b5483a'),
      ...house(10, 54, 24, '#ef8a75', '#6b4a6e'),
      ...house(66, 52, 24, '#f7efe2', '#2f7f86'),
      ['#6fae6b', below(() => 84)],
    ],
  ],
  [
    /portal|gate(?!-meet)/,
    [
      ['#1f1b4d', everywhere],
      ['#6b4de0', arch(34, 12, 90)],
      ['#4fc3f7', arch(25, 21, 90)],
      ['#e6fbff', arch(15, 31, 90)],
      ['#130f33', below(() => 88)],
    ],
  ],
  [
    /lunch|food|cafe/,
    [
      ['#ffe08a', everywhere],
      ['#d98a3d', [...arc(50, 44, 34, 28, 180, 360)]],
      ...[36, 50, 64].map((x): Shape => ['#fff1d0', ellipse(x, x === 50 ? 24 : 31, 2.6, 1.8)]),
      ['#6cbf4b', box(13, 46, 87, 54, 4)],
      ['#7a3f2a', box(17, 54, 83, 65, 5)],
      ['#f7b52c', corners(18, 54, 82, 54, 64, 64, 52, 54)],
      ['#d98a3d', box(17, 67, 83, 80, 6)],
    ],
  ],
  [
    /hatch|egg/,
    [
      ['#cfeec9', everywhere],
      ['#6dbb6a', hill(70)],
      ['#fff8ea', [...arc(50, 54, 21, 36, 180, 360), ...arc(50, 54, 21, 24, 0, 180)]],
      ['#f28a5b', ellipse(43, 38, 5)],
      ['#4fb0c6', ellipse(59, 50, 6)],
      ['#f2c14e', ellipse(42, 60, 5)],
      ['#9a6a42', [...arc(50, 70, 33, 20, 0, 180)]],
    ],
  ],
  [
    /step|walk/,
    [
      ['#f6dfa6', everywhere],
      ...(
        [
          [34, 62, -10],
          [66, 34, 12],
        ] as const
      ).flatMap(([x, y, angle]): Shape[] => [
        ['#5a4a78', turned(ellipse(x, y - 7, 11, 16), angle, [x, y])],
        ['#5a4a78', turned(ellipse(x, y + 20, 8, 9), angle, [x, y])],
      ]),
    ],
  ],
  [
    /home|way/,
    [
      ['#ffc7a1', everywhere],
      ['#f4845f', ellipse(22, 34, 11)],
      ['#5f9e6e', hill(50, 64)],
      ['#fff6e6', box(54, 30, 76, 52)],
      ['#a8413c', corners(50, 32, 65, 16, 80, 32)],
      ['#7a4a35', box(62, 40, 68, 52)],
      ['#f7e3b5', corners(62, 52, 68, 52, 66, 60, 46, 70, 52, 80, 78, 100, 40, 100, 26, 80, 30, 68, 58, 59)],
    ],
  ],
  [
    /weekend|wander|camp/,
    [
      ['#b7e3dc', everywhere],
      ...tree(16, 80, 56, '#2f7d5b'),
      ...tree(86, 78, 48, '#3c9169'),
      ['#7cc07a', below(() => 76)],
      ['#f2793b', corners(50, 28, 86, 84, 14, 84)],
      ['#ffd08a', corners(50, 28, 62, 84, 38, 84)],
      ['#5b3a2c', corners(50, 46, 57, 84, 43, 84)],
    ],
  ],
  [
    /beacon|light/,
    [
      ['#27406b', everywhere],
      ['#f7dd86', corners(50, 24, -4, 6, -4, 40)],
      ['#f7dd86', corners(50, 24, 104, 6, 104, 40)],
      ['#ffffff', corners(42, 32, 58, 32, 64, 86, 36, 86)],
      ['#dd4141', corners(40.8, 43, 59.2, 43, 60.7, 57, 39.3, 57)],
      ['#dd4141', corners(38, 69, 62, 69, 63.5, 82, 36.5, 82)],
      ['#fff4bf', box(43, 17, 57, 31)],
      ['#dd4141', corners(39, 18, 50, 8, 61, 18)],
      ['#17304f', hill(82)],
    ],
  ],
  [
    /quiet|corner|tea/,
    [
      ['#e3d5f2', everywhere],
      ['#b79ad6', box(39, 14, 43, 34, 2)],
      ['#b79ad6', box(52, 10, 56, 34, 2)],
      ['#6d4a9c', withHole(ellipse(74, 56, 13), ellipse(74, 56, 7.5))],
      ['#6d4a9c', [...corners(22, 40, 74, 40), ...arc(48, 54, 26, 26, 0, 180)]],
      ['#8d5a35', box(26, 40, 70, 45)],
      ['#fbf7ff', box(12, 81, 86, 87, 3)],
    ],
  ],
  [
    /bridge/,
    [
      ['#fbd9b5', everywhere],
      ['#8fb7c9', corners(-10, 56, 24, 30, 60, 56)],
      ['#3c8fb5', below(() => 56)],
      ['#8a4f3d', [...arc(50, 62, 60, 26, 180, 360), ...corners(110, 84, -10, 84)]],
      ...[24, 50, 76].map(
        (x): Shape => ['#3c8fb5', [...arc(x, 72, 10, 16, 180, 360), ...corners(x + 10, 85, x - 10, 85)]],
      ),
      ['#2f7a9d', wave(84, 1.5)],
    ],
  ],
  [
    /zoo/,
    [
      ['#a8dba0', everywhere],
      ...Array.from({ length: 12 }, (_, n): Shape => {
        const angle = (n * Math.PI) / 6
        return ['#b5602a', ellipse(50 + 27 * Math.cos(angle), 50 + 27 * Math.sin(angle), 12)]
      }),
      ['#f5bd58', ellipse(50, 51, 25)],
      ['#2f2426', ellipse(41, 46, 3.4)],
      ['#2f2426', ellipse(59, 46, 3.4)],
      ['#fde6bd', ellipse(50, 61, 12, 9)],
      ['#7a3b2a', corners(44, 54, 56, 54, 50, 61)],
    ],
  ],
  [
    /park|garden/,
    [
      ['#c4ebf7', everywhere],
      ['#8fd18a', below(() => 70)],
      ...tree(28, 80, 62, '#3f9b5f'),
      ...tree(70, 84, 72, '#2f8052'),
      ['#f3e2b8', corners(46, 70, 52, 70, 64, 100, 30, 100)],
    ],
  ],
]

/** Sky, halo, sun, and the hills from the farthest to the nearest. */
const LIGHTS = [
  ['#fbe3c8', '#f9cfa5', '#f4845f', '#8d6b94', '#5b4b7a', '#2f2a4f'],
  ['#d9f0f4', '#eef8ec', '#ffd166', '#8cc6a8', '#4f9d83', '#22665b'],
  ['#ffe5d9', '#ffcdb2', '#ef476f', '#b5838d', '#6d6875', '#3d3a50'],
  ['#cfe8ff', '#e9f5ff', '#ffffff', '#9db8d6', '#5e84ad', '#2c4f78'],
  ['#fdf0c4', '#fbe08d', '#f3722c', '#b9b45c', '#6f8f4e', '#3b5d3a'],
] as const

/** Hills under a low sun. */
function landscape(name: string): Shape[] {
  const { between, oneOf } = createSeededChoices(name)
  const [sky, halo, sun, ...hills] = oneOf(LIGHTS)
  const [sunX, sunY] = [between(25, 75), between(25, 40)]
  const ridges = hills.map((colour, nearness): Shape => {
    const [height, length, shift] = [between(3, 8), between(11, 25), between(0, 6)]
    const ridge = (x: number) => 50 + nearness * 16 + height * Math.sin(x / length + shift)
    return [colour, below((x) => ridge(x) + 2 * Math.sin((x * 2.7) / length + shift * 3))]
  })
  return [[sky, everywhere], [halo, ellipse(sunX, sunY, 24)], [sun, ellipse(sunX, sunY, 13)], ...ridges]
}

/** A place, or what a club or channel is named after. */
export function paintPlace(name: string, size: number) {
  const subject = SUBJECTS.find(([words]) => words.test(name))
  return paint(size, subject?.[1] ?? landscape(name))
}
