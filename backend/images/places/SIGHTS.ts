import { arc, below, box, corners, ellipse, everywhere, type Shape, turned, withHole } from '../paint'
import { arch, hill, house, tree, wave } from './shapes'
import type { Thing } from './Thing'

/** Sights of town and country. There is one of each, so their colours stay the same. */
export const SIGHTS: readonly Thing[] = [
  [
    /mill/,
    () => [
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
    /harbour/,
    () => [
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
    () => [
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
    () => [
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
    /museum/,
    () => [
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
    /station/,
    () => [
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
    /town/,
    () => [
      ['#a9dcef', everywhere],
      ...house(38, 40, 24, '#f2b84b', '#b5483a'),
      ...house(10, 54, 24, '#ef8a75', '#6b4a6e'),
      ...house(66, 52, 24, '#f7efe2', '#2f7f86'),
      ['#6fae6b', below(() => 84)],
    ],
  ],
  [
    /portal/,
    () => [
      ['#1f1b4d', everywhere],
      ['#6b4de0', arch(34, 12, 90)],
      ['#4fc3f7', arch(25, 21, 90)],
      ['#e6fbff', arch(15, 31, 90)],
      ['#130f33', below(() => 88)],
    ],
  ],
  [
    /lunch/,
    () => [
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
    /hatch/,
    () => [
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
    /steps/,
    () => [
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
    /way-home/,
    () => [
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
    /weekend/,
    () => [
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
    /beacon/,
    () => [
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
    /quiet/,
    () => [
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
    () => [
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
    () => [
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
    () => [
      ['#c4ebf7', everywhere],
      ['#8fd18a', below(() => 70)],
      ...tree(28, 80, 62, '#3f9b5f'),
      ...tree(70, 84, 72, '#2f8052'),
      ['#f3e2b8', corners(46, 70, 52, 70, 64, 100, 30, 100)],
    ],
  ],
]
