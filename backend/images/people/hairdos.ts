/**
 * SVG shapes behind the face and in front of it. They have the colour of the hair or, as `cloth`, that of the clothes.
 */
export interface Hairdo {
  behind?: string
  before?: string
}

const path = (d: string) => `<path d="${d}"/>`
const cloth = (d: string) => `<path fill="currentColor" d="${d}"/>`
const shade = (d: string) => `${cloth(d)}<path fill="#2b2226" opacity=".2" d="${d}"/>`
const circles = (radius: number, ...centres: (readonly [x: number, y: number])[]) =>
  centres.map(([x, y]) => `<circle cx="${x}" cy="${y}" r="${radius}"/>`).join('')

const EARRINGS = '<g fill="#f4b73f"><circle cx="28" cy="58" r="2.5"/><circle cx="72" cy="58" r="2.5"/></g>'

/** Hair that lies close to the head, down to a hairline from the right ear to the left one. */
const crown = (hairline: string) => path(`M28 48C23 25 34 14 50 14S77 25 72 48${hairline}Z`)

const PARTED = crown('C72 40 66 31 52 26Q50 25 48 26C34 31 28 40 28 48')
const SWEPT = crown('C72 41 70 35 65 31C55 33 45 30 39 25C37 33 30 38 28 48')
const COMBED_BACK = crown('C71 37 64 30 50 30S29 37 28 48')

export const HAIRDOS = {
  afro: { behind: '<ellipse cx="50" cy="36" rx="33" ry="30"/>', before: COMBED_BACK },
  bald: {},
  beanie: {
    before:
      path('M28 48L30 34H70L72 48L68 38H32Z') +
      cloth('M43 9A7 6 0 0 1 57 9C69 12 75 21 74 39Q50 33 26 39C25 21 31 12 43 9Z') +
      shade('M26 39C26 36 26 34 26.5 31Q50 25 73.5 31C74 34 74 36 74 39Q50 33 26 39Z'),
  },
  bob: {
    behind: path('M24 46C21 21 35 12 50 12S79 21 76 46L80 62Q80 70 70 70H30Q20 70 20 62Z'),
    before: crown('L69 41Q50 35 31 41'),
  },
  bun: { behind: circles(10, [50, 13]) + EARRINGS, before: COMBED_BACK },
  cap: {
    before:
      path('M28 48L30 34H70L72 48L68 38H32Z') +
      cloth('M27 38C25 18 36 11 50 11S75 18 73 38Z') +
      shade('M27 36Q50 25 73 36C76 44 71 46 66 44Q50 38 34 44C29 46 24 44 27 36Z'),
  },
  cropped: { before: path('M29 43C26 24 37 16 50 16S74 24 71 43L68 32Q50 26 32 32Z') },
  curls: {
    behind: circles(
      12,
      ...([
        [50, 20],
        [34, 24],
        [66, 24],
        [25, 37],
        [75, 37],
        [23, 51],
        [77, 51],
        [26, 64],
        [74, 64],
      ] as const),
    ),
    before: COMBED_BACK,
  },
  curlyTop: {
    before:
      circles(7, [33, 29], [37, 21], [45, 17], [55, 17], [63, 21], [67, 29], [42, 27], [50, 26], [58, 27]) +
      path('M28 46L28 30H35L32 36ZM72 46L72 30H65L68 36Z'),
  },
  plaits: {
    behind: circles(6.5, [25, 59], [75, 59], [23, 69], [77, 69], [24, 79], [76, 79]) + EARRINGS,
    before: PARTED,
  },
  ponytail: {
    behind: path('M68 36C86 38 91 56 85 70C82 77 76 79 73 75C77 66 75 56 66 50Z') + EARRINGS,
    before: SWEPT,
  },
  loose: {
    behind: path('M24 42C21 21 35 12 50 12S79 21 76 42L80 67Q72 76 66 70H34Q28 76 20 67Z'),
    before: SWEPT,
  },
  puffs: { behind: circles(13, [28, 21], [72, 21]) + EARRINGS, before: PARTED },
  quiff: {
    before: path(
      'M28 46C24 33 27 22 35 18C42 5 67 6 74 18C79 27 75 38 72 46C71 40 69 35 66 31C56 33 46 32 37 28C32 32 30 39 28 46Z',
    ),
  },
  scarf: {
    behind: cloth('M22 46C22 20 36 11 50 11S78 20 78 46C78 66 84 78 88 92H12C16 78 22 66 22 46Z'),
    before: `<path fill="currentColor" fill-rule="evenodd" d="M24 46C23 21 36 13 50 13S77 21 76 46C76 70 70 88 50 88S24 70 24 46ZM32 46C32 60 40 71 50 71S68 60 68 46C68 35 60 29 50 29S32 35 32 46Z"/>`,
  },
  short: {
    before: path(
      'M28 46C23 23 35 14 50 14S77 23 72 46C71 41 69 37 67 34C56 36 44 33 37 27C35 33 30 38 28 46Z',
    ),
  },
  straight: {
    behind: path('M23 48C21 22 35 12 50 12S79 22 77 48L80 82Q80 88 74 88H26Q20 88 20 82Z'),
    before: PARTED,
  },
  spiky: {
    before: path(
      'M28 46L24 33L28 31L26 19L36 22L38 10L48 17L56 8L62 18L73 14L71 25L78 30L72 46L68 34L58 31L50 35L42 30L33 34Z',
    ),
  },
  tufts: { behind: circles(5.5, [29, 41], [71, 41], [28, 48], [72, 48]) },
  turban: {
    before:
      cloth('M26 42C16 19 33 6 50 6S84 19 74 42C68 34 60 29 50 25C40 29 32 34 26 42Z') +
      shade(
        'M50 25C40 29 32 34 26 42C24 38 23 34 22.5 30C32 29 42 26 50 19C58 26 68 29 77.5 30C77 34 76 38 74 42C68 34 60 29 50 25Z',
      ),
  },
  wavy: {
    behind: path(
      'M24 44C20 21 36 11 51 12S81 24 77 44C75 52 84 56 82 65C80 71 86 75 81 82C75 90 62 87 50 87S25 90 19 82C14 75 20 71 18 65C16 56 26 52 24 44Z',
    ),
    before: SWEPT,
  },
  wrap: {
    behind: EARRINGS,
    before:
      cloth('M28 42C20 26 24 8 44 10C48 2 66 2 68 12C80 16 79 32 72 42C66 32 60 29 50 29S34 32 28 42Z') +
      shade('M28 42C25 36 24 30 25 25C40 18 62 18 75.5 27C76 32 74 38 72 42C66 32 60 29 50 29S34 32 28 42Z'),
  },
} satisfies Record<string, Hairdo>

export type HairdoName = keyof typeof HAIRDOS

/** Beards leave room for the mouth. */
export const BEARDS = {
  full: path('M29 46C29 67 37 81 50 81S71 67 71 46C70 55 67 58 62 58C56 53 44 53 38 58C33 58 30 55 29 46Z'),
  short: path('M30 48C31 64 39 75 50 75S69 64 70 48C69 58 67 62 63 61C58 55 42 55 37 61C33 62 31 58 30 48Z'),
  moustache: path(
    'M50 56.500C46 53.5 40 55 37 60C42 62 47 60.5 50 59C53 60.5 58 62 63 60C60 55 54 53.5 50 56.500Z',
  ),
}
