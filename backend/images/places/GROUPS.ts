import { arc, box, corners, ellipse, everywhere, type Shape, turned } from '../paint'
import { line, onBothSides, soft } from './shapes'
import type { Thing } from './Thing'

const YOLK = '#ffd257'

function star(x: number, y: number, radius: number) {
  return Array.from({ length: 10 }, (_, n) => {
    const angle = (n / 5 - 0.5) * Math.PI
    const reach = n % 2 ? radius * 0.45 : radius
    return [x + reach * Math.cos(angle), y + reach * Math.sin(angle)] as const
  })
}

/** The left one of a pair. */
function boot(colour: string, rim: string, sole: string): Shape[] {
  return [
    [colour, box(26, 16, 47, 84, 4)],
    [colour, soft('47,84 47,84 14,84 14,84 14,70 28,64 47,60 47,60')],
    [rim, box(24, 14, 49, 24, 3)],
    [sole, box(12, 82, 48, 88, 2)],
  ]
}

/** The kinds of groups that people have founded everywhere. */
export const GROUPS: readonly Thing[] = [
  [
    /raiders/,
    ({ pale, accent, ink }) => {
      const sword: Shape[] = [
        [pale, turned(corners(46, -2, 50, -10, 54, -2, 54, 78, 46, 78), 42, [50, 46])],
        [ink, turned(box(36, 76, 64, 82, 2), 42, [50, 46])],
        [ink, turned(box(46.5, 80, 53.5, 98, 3), 42, [50, 46])],
      ]
      return [
        ...onBothSides(sword),
        [ink, soft('22,26 22,26 50,20 78,26 78,26 76,58 50,84 50,84 24,58')],
        [accent, soft('28,31 28,31 50,26 72,31 72,31 70,56 50,76 50,76 30,56')],
        [pale, star(50, 48, 16)],
      ]
    },
  ],
  [
    /early-birds/,
    ({ pale, accent, ink, distance }) => [
      [distance, ellipse(50, 84, 44)],
      [YOLK, ellipse(50, 84, 30)],
      [ink, corners(12, 60, 4, 44, 34, 50)],
      [accent, ellipse(48, 52, 30, 26)],
      [accent, ellipse(64, 34, 18)],
      [pale, soft('36,66 60,56 74,48 72,64 56,76 42,76')],
      [ink, soft('16,46 16,46 36,40 52,50 46,62 30,60')],
      [ink, ellipse(68, 31, 3.5)],
      [YOLK, corners(80, 28, 96, 24, 81, 35)],
      [YOLK, corners(80, 36, 92, 43, 78, 41)],
      ...line(ink, 3, 46, 76, 46, 86),
      ...line(ink, 3, 56, 76, 56, 86),
      [ink, box(0, 84, 100, 91, 3)],
    ],
  ],
  [
    /night-owls/,
    ({ accent, pale, ink }) => [
      [ink, everywhere],
      ['#f7e3a1', ellipse(80, 32, 10)],
      [ink, ellipse(75, 29, 9)],
      [accent, corners(28, 20, 42, 34, 58, 34, 72, 20, 74, 50, 26, 50)],
      [accent, ellipse(50, 58, 25, 31)],
      [pale, ellipse(50, 68, 15, 19)],
      ...onBothSides([
        ['#fff6dc', ellipse(39, 46, 11)],
        [ink, ellipse(39, 46, 5.5)],
      ]),
      ['#f2a541', corners(45, 52, 55, 52, 50, 62)],
      ['#5b3f30', box(8, 87, 92, 93, 3)],
    ],
  ],
  [
    /(?<!weekend-)wanderers/,
    ({ pale, accent, ink }) => [
      [pale, box(16, 8, 84, 28, 10)],
      ...onBothSides([
        [ink, box(30, 8, 35, 30, 1)],
        [ink, box(14, 52, 28, 82, 6)],
      ]),
      [accent, box(22, 44, 78, 92, 12)],
      [ink, [...arc(50, 42, 30, 18, 180, 360), ...arc(50, 46, 30, 14, 0, 180)]],
      [pale, box(46, 50, 54, 66, 2)],
      [pale, box(32, 68, 68, 86, 5)],
      [ink, box(32, 72, 68, 75)],
    ],
  ],
  [
    /egg-watchers/,
    ({ pale, accent, ink, sky }) => [
      [ink, box(40, 34, 60, 56, 3)],
      ...onBothSides([
        [ink, corners(20, 14, 38, 14, 47, 54, 5, 54)],
        [accent, box(18, 10, 40, 19, 3)],
        [ink, ellipse(26, 62, 23)],
        [sky, ellipse(26, 62, 17)],
        [pale, [...arc(26, 65, 9, 15, 180, 360), ...arc(26, 65, 9, 9, 0, 180)]],
        [accent, ellipse(23, 60, 2.6)],
        [accent, ellipse(29, 67, 2.6)],
      ]),
    ],
  ],
  [
    /lunch-breakers/,
    ({ pale, shade, accent, ink }) => [
      ...line(ink, 4, 92, 8, 52, 46),
      ...line(ink, 4, 96, 20, 58, 48),
      ...[20, 32, 44, 56].map((x): Shape => [YOLK, ellipse(x + 6, 46, 11, 9)]),
      [pale, ellipse(32, 40, 12, 10)],
      ['#f5a13c', ellipse(32, 40, 6, 5)],
      ['#58a55c', ellipse(60, 42, 7, 5)],
      [accent, arc(50, 48, 42, 40, 0, 180)],
      [shade, box(4, 45, 96, 52, 3.5)],
      [accent, box(34, 84, 66, 92, 2)],
    ],
  ],
  [
    /puddle-jumpers/,
    ({ pale, accent, ink }) => [
      ['#4ba6dc', ellipse(50, 88, 46, 10)],
      ...onBothSides([
        ['#4ba6dc', turned(ellipse(9, 66, 3, 6), -30, [9, 66])],
        ['#4ba6dc', turned(ellipse(17, 50, 2.5, 5), -20, [17, 50])],
      ]),
      ...onBothSides(boot(accent, pale, ink)),
    ],
  ],
]
