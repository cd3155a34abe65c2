import { arc, box, corners, ellipse, everywhere, type Shape, turned, withHole } from '../paint'
import { line, onBothSides, soft, wave } from './shapes'
import type { Thing } from './Thing'

const LIGHT = '#ffe48a'
const WOOD = '#a9713f'
const FIR = '#16352f'

/** The lower edge of an umbrella, from the right to the left. */
const SCALLOPS = [78.7, 50, 21.3].flatMap((x) => arc(x, 54, 14.3, 7, 360, 180))

const fir = (x: number, top: number, width: number): Shape[] =>
  [0, 16, 32].map((down, row): Shape => {
    const half = (width * (row + 2)) / 8
    return [FIR, corners(x, top + down * 0.9, x + half, top + down + 26, x - half, top + down + 26)]
  })

/** What people meet for, and what some groups are named after. */
export const PASTIMES: readonly Thing[] = [
  [
    /coffee/,
    ({ pale, shade, accent, ink }) => [
      [pale, corners(24, 24, 76, 24, 68, 92, 32, 92)],
      [accent, corners(26.5, 44, 73.5, 44, 70, 74, 30, 74)],
      [pale, turned(ellipse(50, 59, 7, 10), 25, [50, 59])],
      ...line(accent, 2, 46, 67, 54, 51),
      [shade, box(22, 22, 78, 28, 2)],
      [ink, box(19, 14, 81, 24, 4)],
      [ink, box(26, 7, 74, 18, 4)],
    ],
  ],
  [
    /umbrella/,
    ({ pale, accent, ink }) => [
      ...line(ink, 5, 50, 8, 50, 82),
      [ink, withHole(arc(58, 80, 10.5, 12, 0, 180), arc(58, 80, 5.5, 7, 0, 180))],
      [accent, [...arc(50, 54, 43, 40, 180, 360), ...SCALLOPS]],
      [pale, [...arc(50, 54, 14.3, 40, 180, 360), ...arc(50, 54, 14.3, 7, 360, 180)]],
    ],
  ],
  [
    /night-hunt/,
    ({ accent, pale, ink }) => [
      [ink, everywhere],
      [LIGHT, corners(34, 58, 44, 70, 108, 60, 108, -8, 60, -8)],
      ...[
        [62, 42],
        [82, 22],
      ].flatMap(([x, y]): Shape[] => [
        [ink, ellipse(x!, y! + 3, 6, 5)],
        ...[-7, -2.5, 2.5, 7].map(
          (shift): Shape => [ink, ellipse(x! + shift, y! - 5 + Math.abs(shift) * 0.5, 2, 2.8)],
        ),
      ]),
      [accent, turned(box(2, 72, 34, 86, 3), -45, [24, 76])],
      [pale, turned(corners(32, 72, 46, 66, 46, 92, 32, 86), -45, [24, 76])],
    ],
  ],
  [
    /harbour-walk/,
    ({ pale, shade, accent, ink }) => [
      ['#3f93bd', wave(70)],
      [WOOD, box(36, 72, 62, 100)],
      [ink, box(33, 70, 65, 77, 2)],
      ...line(accent, 3, 46, 60, 46, 72),
      ...line(accent, 3, 54, 60, 54, 72),
      [pale, soft('24,18 34,10 46,16 50,32 70,44 92,50 92,50 66,62 42,62 28,46')],
      [shade, soft('42,42 60,38 96,48 96,48 72,56 50,56')],
      [accent, soft('26,18 26,18 8,22 7,28 7,28 26,26 26,26')],
      [ink, ellipse(34, 20, 2.6)],
    ],
  ],
  [
    /walk/,
    ({ pale, accent, ink }) => [
      [ink, box(46, 10, 54, 92, 2)],
      [accent, corners(22, 18, 76, 18, 90, 29, 76, 40, 22, 40)],
      [pale, corners(78, 46, 28, 46, 14, 57, 28, 68, 78, 68)],
      [ink, box(32, 27, 66, 31, 2)],
      [ink, box(36, 55, 68, 59, 2)],
    ],
  ],
  [
    /picnic/,
    ({ pale, accent, ink }) => [
      [WOOD, withHole(arc(50, 50, 33, 38, 180, 360), arc(50, 50, 26, 31, 180, 360))],
      [WOOD, corners(12, 50, 88, 50, 80, 90, 20, 90)],
      ...[60, 70, 80].map((top): Shape => ['#8a5730', box(15, top, 85, top + 3)]),
      [accent, corners(8, 44, 92, 44, 92, 54, 76, 66, 60, 54, 44, 66, 28, 54, 8, 54)],
      ...[22, 42, 62, 82].map((left): Shape => [pale, box(left - 6, 44, left + 2, 54)]),
      [ink, box(6, 41, 94, 46, 2)],
    ],
  ],
  [
    /friends/,
    ({ pale, accent, ink }) => [
      [pale, corners(9, 62, 10, 26, 36, 44)],
      [pale, corners(56, 58, 52, 26, 28, 44)],
      [pale, ellipse(32, 70, 27, 30)],
      [accent, corners(48, 70, 50, 40, 72, 54)],
      [accent, corners(94, 70, 92, 40, 70, 54)],
      [accent, ellipse(71, 78, 25, 27)],
      ...[
        [20, 64],
        [38, 64],
        [62, 74],
        [80, 74],
      ].map(([x, y]): Shape => [ink, ellipse(x!, y!, 3.6)]),
      [ink, arc(29, 70, 5, 5, 0, 180)],
      [ink, arc(71, 80, 5, 5, 0, 180)],
      [accent, soft('50,26 50,26 40,16 43,9 50,13 50,13 57,9 60,16')],
    ],
  ],
  [
    /lodge/,
    ({ ink }) => [
      ['#45637a', everywhere],
      ['#f1e7c4', ellipse(74, 22, 11)],
      ...fir(14, 14, 40),
      ...fir(90, 24, 36),
      [ink, box(62, 26, 70, 50)],
      [WOOD, box(24, 54, 76, 88)],
      ...[61, 69, 77].map((top): Shape => ['#83522d', box(24, top, 76, top + 2)]),
      ['#c2452f', corners(14, 58, 50, 24, 86, 58)],
      [LIGHT, box(31, 64, 44, 77, 1)],
      [ink, box(54, 64, 68, 88, 1)],
      [FIR, box(0, 87, 100, 100)],
    ],
  ],
  [
    /lantern/,
    ({ accent, ink }) => [
      ['#3b3563', everywhere],
      ['#5a4a78', ellipse(50, 56, 42)],
      [accent, withHole(ellipse(50, 22, 15, 17), ellipse(50, 22, 10.5, 12.5))],
      [LIGHT, box(28, 36, 72, 84, 8)],
      [accent, soft('50,44 50,44 60,62 50,76 40,62')],
      [ink, box(28, 34, 32.5, 84)],
      [ink, box(67.5, 34, 72, 84)],
      [accent, corners(22, 38, 36, 24, 64, 24, 78, 38)],
      [accent, box(22, 82, 78, 91, 3)],
    ],
  ],
  [
    /ember/,
    () => [
      ['#2f2a4f', everywhere],
      ['#54406b', ellipse(50, 62, 44)],
      ['#e4523b', soft('52,10 52,10 64,34 78,56 68,82 32,82 22,56 34,44 40,52')],
      ['#f9a03f', soft('52,36 52,36 66,62 58,82 40,82 34,64 44,58')],
      [LIGHT, soft('50,58 50,58 57,72 54,82 45,82 43,72')],
      ...onBothSides([[WOOD, turned(box(16, 80, 84, 89, 4), 9, [50, 84])]]),
    ],
  ],
  [
    /trackers/,
    ({ pale }) => [
      ['#23324f', everywhere],
      [LIGHT, ellipse(76, 22, 12)],
      ['#23324f', ellipse(70, 18, 11)],
      [pale, soft('46,50 64,62 66,80 46,78 26,80 28,62')],
      [pale, turned(ellipse(22, 52, 7, 10), -24, [22, 52])],
      [pale, turned(ellipse(37, 36, 7, 11), -8, [37, 36])],
      [pale, turned(ellipse(56, 36, 7, 11), 8, [56, 36])],
      [pale, turned(ellipse(71, 52, 7, 10), 24, [71, 52])],
    ],
  ],
  [
    /market/,
    ({ pale, accent, ink }) => [
      ...onBothSides([[ink, box(14, 40, 19, 92)]]),
      ...[0, 1, 2, 3, 4].flatMap((n): Shape[] => {
        const [colour, left] = [n % 2 ? pale : accent, 8 + n * 16.8]
        return [
          [colour, corners(14 + n * 14.4, 12, 28.4 + n * 14.4, 12, left + 16.8, 38, left, 38)],
          [colour, arc(left + 8.4, 38, 8.4, 8, 0, 180)],
        ]
      }),
      ...[28, 39, 50, 61, 72].map((x, n): Shape => [n % 2 ? '#f2b23c' : '#69a84f', ellipse(x, 64, 6.5)]),
      [WOOD, box(10, 66, 90, 92, 2)],
    ],
  ],
  [
    /coins/,
    () => [
      ...[82, 72, 62, 52, 42].flatMap((y, n): Shape[] => {
        const x = 50 + (n % 2 ? 3 : -3)
        return [
          ['#c98a1b', box(x - 28, y, x + 28, y + 7)],
          ['#c98a1b', ellipse(x, y + 7, 28, 9)],
          ['#ffcf4a', ellipse(x, y, 28, 9)],
        ]
      }),
      ['#ffe594', ellipse(47, 42, 19, 5.5)],
    ],
  ],
]
