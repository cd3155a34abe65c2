import { arc, box, corners, ellipse, everywhere, type Shape, turned, withHole } from '../paint'
import { line, onBothSides, soft } from './shapes'
import type { Thing } from './Thing'

const WATER = '#4ba6dc'
const LAMPLIGHT = '#fff0a8'
const GOLD = '#eeb04e'
const BRONZE = '#a8703a'
const PALE_BRONZE = '#f0cf98'

/** What stands in the streets and parks of the made-up towns. */
export const LANDMARKS: readonly Thing[] = [
  [
    /fountain/,
    ({ pale, shade }) => [
      ...onBothSides([[WATER, withHole(ellipse(36, 44, 14, 28), ellipse(36, 46, 9.5, 25))]]),
      [pale, box(45, 48, 55, 76)],
      [shade, box(50, 48, 55, 76)],
      [pale, arc(50, 42, 25, 15, 0, 180)],
      [shade, box(23, 40, 77, 44, 2)],
      [WATER, ellipse(50, 72, 38, 5)],
      [pale, corners(10, 72, 90, 72, 82, 92, 18, 92)],
      [shade, box(7, 70, 93, 76, 3)],
    ],
  ],
  [
    /gargoyle/,
    ({ pale, shade, accent, ink }) => [
      ...onBothSides([
        [ink, corners(42, 54, 30, 26, 6, 16, 10, 34, 4, 44, 14, 50, 12, 62, 26, 60, 32, 70)],
        [shade, corners(36, 30, 28, 8, 46, 22)],
      ]),
      [shade, soft('50,42 70,58 72,84 50,88 28,84 30,58')],
      [shade, ellipse(50, 36, 19, 18)],
      ...onBothSides([
        [accent, turned(ellipse(42, 34, 4.5, 3.2), 20, [42, 34])],
        [pale, corners(43, 45, 48, 45, 45.5, 51)],
        [pale, ellipse(37, 82, 8, 6)],
      ]),
      [ink, box(40, 43, 60, 45.5, 1)],
      [ink, box(8, 86, 92, 100)],
    ],
  ],
  [
    /post-box/,
    ({ accent, pale, ink }) => [
      [ink, box(28, 86, 72, 94, 2)],
      [accent, box(31, 26, 69, 88)],
      [accent, arc(50, 20, 23, 12, 180, 360)],
      [ink, box(25, 19, 75, 26, 3)],
      [ink, box(37, 34, 63, 39, 2.5)],
      [pale, box(40, 47, 60, 64, 2)],
      [ink, box(44, 52, 56, 54)],
      [ink, box(44, 57, 52, 59)],
    ],
  ],
  [
    /clock/,
    ({ pale, accent, ink }) => [
      [ink, box(45, 66, 55, 94)],
      [ink, box(36, 90, 64, 96, 2)],
      [ink, ellipse(50, 42, 35)],
      [pale, ellipse(50, 42, 28)],
      ...[0, 90, 180, 270].map((angle): Shape => [ink, turned(box(48.2, 17, 51.8, 23), angle, [50, 42])]),
      ...line(ink, 5, 50, 42, 50, 26),
      ...line(accent, 5, 50, 42, 62, 50),
      [ink, ellipse(50, 42, 4)],
    ],
  ],
  [
    /lion/,
    ({ pale, shade, ink }) => [
      ...line(GOLD, 5, 68, 78, 84, 74, 86, 58),
      [BRONZE, ellipse(86, 54, 6, 8)],
      [GOLD, soft('50,44 72,62 74,84 26,84 28,62')],
      ...Array.from({ length: 10 }, (_, n): Shape => {
        const angle = (n * Math.PI) / 5
        return [BRONZE, ellipse(50 + 20 * Math.cos(angle), 34 + 20 * Math.sin(angle), 11)]
      }),
      [GOLD, ellipse(50, 35, 19)],
      ...onBothSides([
        [ink, ellipse(42, 32, 3)],
        [PALE_BRONZE, ellipse(46, 44, 6, 5)],
        [PALE_BRONZE, box(33, 66, 47, 84, 6)],
      ]),
      [ink, corners(44, 37, 56, 37, 50, 44)],
      [shade, box(14, 86, 86, 100)],
      [pale, box(8, 82, 92, 89, 2)],
    ],
  ],
  [
    /snail/,
    ({ sky, distance, pale, accent, ink }) => [
      [sky, everywhere],
      ...[4, 24, 44, 64, 84].flatMap((top, row) =>
        [0, 1, 2].map((n): Shape => {
          const left = n * 42 - (row % 2) * 21 + 3
          return [distance, box(left, top, left + 36, top + 14, 1)]
        }),
      ),
      ...line(ink, 4, 76, 52, 71, 32),
      ...line(ink, 4, 82, 52, 88, 33),
      [ink, ellipse(71, 31, 4.5)],
      [ink, ellipse(88, 32, 4.5)],
      [ink, soft('8,84 8,84 34,72 64,72 70,50 84,46 92,58 86,76 72,84 72,84')],
      [accent, ellipse(42, 50, 30)],
      ...line(
        pale,
        4.5,
        ...Array.from({ length: 28 }, (_, n) => [
          42 + n * 0.82 * Math.cos(n * 0.5),
          50 + n * 0.82 * Math.sin(n * 0.5),
        ]).flat(),
      ),
    ],
  ],
  [
    /lamp-post/,
    ({ accent, distance, ink }) => [
      [distance, ellipse(50, 32, 34)],
      [ink, box(47, 46, 53, 94)],
      [ink, box(38, 88, 62, 95, 2)],
      [ink, box(40, 54, 60, 58, 2)],
      [ink, corners(31, 20, 69, 20, 61, 50, 39, 50)],
      [LAMPLIGHT, corners(35, 20, 65, 20, 58, 47, 42, 47)],
      [ink, box(48.5, 20, 51.5, 48)],
      [accent, corners(30, 21, 50, 6, 70, 21)],
      [ink, box(39, 46, 61, 50, 2)],
    ],
  ],
  [
    /weathercock/,
    ({ accent, ink, pale }) => [
      [ink, box(48, 50, 52, 84)],
      ...line(ink, 4, 20, 69, 78, 69),
      [ink, corners(76, 61, 92, 69, 76, 77)],
      [ink, corners(10, 61, 22, 61, 28, 69, 22, 77, 10, 77, 16, 69)],
      [accent, soft('66,14 66,14 67,5 72,9 76,3 79,10 85,8 82,18 82,18')],
      [accent, corners(80, 17, 92, 22, 80, 27)],
      [accent, ellipse(78, 31, 3.5, 6)],
      [ink, soft('8,24 8,24 16,8 32,10 42,30 56,30 64,16 74,11 82,20 77,40 64,56 44,58 28,46 24,26 18,22')],
      [pale, ellipse(74, 20, 2.8)],
      [accent, corners(18, 100, 50, 80, 82, 100)],
    ],
  ],
  [
    /bench/,
    ({ accent, ink }) => [
      ...onBothSides([
        [ink, box(18, 34, 24, 92, 2)],
        [ink, box(10, 54, 28, 59, 2.5)],
      ]),
      ...[34, 45].map((top): Shape => [accent, box(10, top, 90, top + 8, 2)]),
      [accent, box(6, 65, 94, 75, 3)],
    ],
  ],
  [
    /sundial/,
    ({ pale, shade, accent, ink }) => [
      [pale, corners(40, 56, 60, 56, 64, 90, 36, 90)],
      [shade, corners(50, 56, 60, 56, 64, 90, 50, 90)],
      [shade, box(28, 88, 72, 95, 2)],
      [shade, ellipse(50, 54, 40, 16)],
      [pale, ellipse(50, 50, 40, 16)],
      ...[200, 235, 270, 305, 340].flatMap((angle) => {
        const [x, y] = arc(50, 50, 33, 12, angle, angle + 1)[0]!
        return [[ink, ellipse(x, y, 2.2, 1.6)] as const]
      }),
      [ink, corners(46, 54, 80, 54, 60, 47)],
      [accent, corners(28, 54, 54, 54, 54, 14)],
    ],
  ],
  [
    /chess/,
    ({ pale, shade, accent, ink }) => [
      ...[0, 1, 2, 3].flatMap((n): Shape[] => [
        [n % 2 ? shade : ink, box(n * 25, 76, n * 25 + 25, 88)],
        [n % 2 ? ink : shade, box(n * 25, 88, n * 25 + 25, 100)],
      ]),
      [
        accent,
        soft('16,78 16,78 30,62 32,50 24,51 14,52 8,44 14,34 24,22 29,5 29,5 40,14 54,28 61,52 60,78 60,78'),
      ],
      [ink, soft('29,5 29,5 40,14 54,28 61,52 60,78 60,78 52,50 44,28')],
      [pale, ellipse(29, 31, 3)],
      [accent, box(12, 76, 62, 86, 3)],
      [shade, corners(74, 50, 84, 50, 88, 80, 70, 80)],
      [pale, ellipse(79, 46, 10)],
      [pale, box(66, 78, 92, 86, 3)],
    ],
  ],
  [
    /heron/,
    ({ pale, shade, accent, ink }) => [
      [WATER, box(0, 84, 100, 100)],
      ...line(ink, 3, 54, 62, 54, 90),
      ...line(ink, 3, 60, 62, 68, 74, 58, 78),
      ...line(pale, 9, 42, 54, 34, 42, 44, 30, 38, 18),
      [pale, soft('34,48 52,40 74,50 92,70 92,70 66,70 44,66')],
      [shade, soft('50,50 70,54 90,69 90,69 66,66 52,60')],
      [pale, ellipse(37, 17, 8, 7)],
      [accent, corners(31, 13, 31, 21, 6, 21)],
      [ink, soft('34,10 46,10 60,20 60,20 44,16')],
      [ink, ellipse(35, 17, 1.8)],
    ],
  ],
  [
    /bandstand/,
    ({ pale, shade, accent, ink }) => [
      [shade, box(22, 44, 78, 80)],
      ...[16, 37, 58, 79].map((left): Shape => [pale, box(left, 42, left + 5, 82)]),
      [pale, box(16, 64, 84, 68)],
      [accent, soft('6,43 6,43 32,31 48,10 52,10 68,31 94,43 94,43')],
      [ink, box(6, 42, 94, 46, 2)],
      [ink, ellipse(50, 9, 4)],
      [pale, box(10, 80, 90, 88)],
      [shade, box(4, 88, 96, 96)],
    ],
  ],
  [
    /iron-owl/,
    ({ pale, shade, accent, ink }) => [
      [ink, corners(24, 10, 40, 20, 60, 20, 76, 10, 78, 44, 22, 44)],
      [ink, box(22, 30, 78, 82, 22)],
      ...onBothSides([
        [pale, ellipse(38, 36, 13)],
        [accent, ellipse(38, 36, 7)],
        [ink, ellipse(38, 36, 3)],
      ]),
      [accent, corners(45, 44, 55, 44, 50, 54)],
      ...[60, 69].flatMap((y, row) =>
        [0, 1, 2 - row].map((n): Shape => [shade, arc(38 + row * 6 + n * 12, y, 5, 6, 0, 180)]),
      ),
      [pale, box(14, 82, 86, 90, 2)],
      [shade, box(20, 90, 80, 100)],
    ],
  ],
  [
    /phone-box/,
    ({ pale, accent, ink, shade, sky }) => [
      [ink, box(22, 90, 78, 96, 1)],
      [accent, box(26, 14, 74, 92)],
      [accent, arc(50, 15, 24, 9, 180, 360)],
      [pale, box(33, 17, 67, 23, 1)],
      [pale, box(33, 28, 67, 84, 1)],
      ...[44, 62, 80].flatMap((shelf): Shape[] => [
        [ink, box(36, shelf - 13, 41, shelf)],
        [sky, box(42, shelf - 11, 48, shelf)],
        [accent, box(49, shelf - 13, 53, shelf)],
        [shade, box(54, shelf - 10, 59, shelf)],
        [ink, box(60, shelf - 12, 64, shelf)],
        [accent, box(33, shelf, 67, shelf + 3)],
      ]),
    ],
  ],
  [
    /painted-wall/,
    ({ distance, pale, ground, accent, ink }) => [
      [distance, everywhere],
      [accent, arc(50, 76, 42, 56, 180, 360)],
      [pale, arc(50, 76, 32, 43, 180, 360)],
      [ground, arc(50, 76, 22, 30, 180, 360)],
      [distance, arc(50, 76, 12, 16, 180, 360)],
      [ink, box(0, 76, 100, 100)],
      [pale, box(62, 74, 84, 94, 2)],
      [accent, box(60, 72, 86, 79, 2)],
      [accent, box(66, 76, 71, 87, 2.5)],
      ...line(pale, 4, 18, 91, 42, 85),
      [accent, turned(box(40, 79, 52, 88, 3), -14, [46, 84])],
    ],
  ],
  [
    /pump/,
    ({ shade, accent, ink, pale }) => [
      ...line(ink, 5, 50, 20, 76, 22, 86, 56),
      [accent, box(40, 24, 58, 88)],
      [accent, arc(49, 24, 9, 12, 180, 360)],
      [ink, box(37, 30, 61, 35, 2)],
      ...line(accent, 8, 44, 46, 24, 46, 22, 54),
      [WATER, box(20, 58, 25, 72)],
      [pale, corners(10, 70, 36, 70, 32, 90, 14, 90)],
      [shade, box(8, 68, 38, 73, 2)],
      [ink, box(32, 86, 70, 93, 2)],
    ],
  ],
  [
    /badger/,
    ({ pale, shade, ink }) => [
      [BRONZE, soft('24,82 24,82 26,60 50,50 74,60 76,82 76,82')],
      ...onBothSides([
        [BRONZE, ellipse(27, 22, 9)],
        [ink, ellipse(27, 22, 4.5)],
      ]),
      [PALE_BRONZE, soft('50,10 76,20 80,40 62,62 50,72 38,62 20,40 24,20')],
      ...onBothSides([
        [ink, soft('32,14 44,16 43,44 45,62 36,56 26,38')],
        [PALE_BRONZE, ellipse(36, 39, 3)],
      ]),
      [ink, ellipse(50, 66, 7, 5)],
      [pale, box(12, 82, 88, 89, 2)],
      [shade, box(18, 89, 82, 100)],
    ],
  ],
]
