import { createSeededChoices } from './createSeededChoices'
import {
  arc,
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

const BACKGROUNDS = [
  '#ffd166',
  '#8ecae6',
  '#f4a6b8',
  '#95d5b2',
  '#cdb4f6',
  '#ffb38a',
  '#5fb8b0',
  '#e3e7ee',
  '#6f86d6',
]
const SKINS = ['#fbdcc6', '#eebd95', '#d29a6c', '#a56a43', '#74472c']
const HAIRS = ['#26201f', '#5b3a29', '#a8552b', '#e0b04f', '#b9bcc6', '#7d2e3c']
const CLOTHES = ['#e4572e', '#17736a', '#2c5aa0', '#6d3fa0', '#f2f4f8', '#2f3b52', '#c2336b', '#3f8f4f']

const INK = '#2a2327'

/** Hair on the top of the head, down to a fringe whose points go from right to left. */
const crown = (fringe: Outline, height = 27): Outline => [...arc(50, 47, 23.5, height, 180, 360), ...fringe]

const EVEN_FRINGE = corners(73, 50, 68, 38, 32, 38, 27, 50)
const SIDE_FRINGE = corners(73, 52, 69, 40, 58, 37, 42, 28, 36, 38, 31, 42, 27, 52)

type Hairdo = (hair: string, clothes: string, skin: string) => { behind?: Shape[]; before?: Shape[] }

const HAIRDOS = {
  short: (hair) => ({ before: [[hair, crown(SIDE_FRINGE)]] }),
  long: (hair) => ({
    behind: [[hair, [...arc(50, 46, 27, 28, 180, 360), ...corners(80, 88, 20, 88)]]],
    before: [[hair, crown(corners(73, 50, 67, 39, 50, 27, 33, 39, 27, 50))]],
  }),
  bun: (hair) => ({
    behind: [[hair, ellipse(50, 15, 11)]],
    before: [[hair, crown(corners(73, 46, 66, 36, 50, 31, 34, 36, 27, 46))]],
  }),
  curls: (hair) => ({
    behind: [
      [hair, ellipse(50, 38, 33, 30)],
      ...[0, 1, 2, 3, 4, 5, 6, 7, 8].map((n): Shape => {
        const angle = Math.PI * (0.9 + n * 0.15)
        return [hair, ellipse(50 + 30 * Math.cos(angle), 40 + 27 * Math.sin(angle), 8)]
      }),
    ],
    before: [[hair, crown(arc(50, 46, 21, 15, 360, 180))]],
  }),
  bob: (hair) => ({
    behind: [[hair, box(22, 20, 78, 68, 22)]],
    before: [[hair, crown(EVEN_FRINGE)]],
  }),
  beard: (hair, _, skin) => ({
    before: [
      [hair, [...arc(50, 50, 22.5, 26, 0, 180), ...corners(31, 53, 40, 58, 60, 58, 69, 53)]],
      [skin, ellipse(50, 63, 7, 3.5)],
    ],
  }),
  spikes: (hair) => ({
    before: [
      [
        hair,
        corners(
          27,
          48,
          24,
          30,
          32,
          32,
          31,
          17,
          42,
          24,
          48,
          10,
          56,
          22,
          67,
          14,
          67,
          29,
          77,
          29,
          73,
          48,
          68,
          38,
          50,
          34,
          32,
          38,
        ),
      ],
    ],
  }),
  headscarf: (_, clothes) => ({
    before: [
      [clothes, withHole(ellipse(50, 50, 27, 33), ellipse(50, 51, 18.5, 21))],
      [clothes, corners(28, 74, 72, 74, 82, 90, 18, 90)],
    ],
  }),
  hat: (hair, clothes) => ({
    behind: [
      [hair, box(26, 36, 74, 62, 8)],
      [clothes, ellipse(50, 13, 7)],
    ],
    before: [
      [clothes, [...arc(50, 38, 25, 24, 180, 360)]],
      ['#ffffff', box(23, 33, 77, 42, 4)],
    ],
  }),
  plaits: (hair) => ({
    behind: [
      [hair, turned(ellipse(22, 66, 7, 17), 12, [22, 66])],
      [hair, turned(ellipse(78, 66, 7, 17), -12, [78, 66])],
    ],
    before: [[hair, crown(corners(73, 52, 66, 38, 50, 28, 34, 38, 27, 52))]],
  }),
} satisfies Record<string, Hairdo>

const GLASSES: Shape[] = [41, 59].flatMap((x): Shape[] => [
  [INK, withHole(ellipse(x, 50, 7.5), ellipse(x, 50, 5.7))],
  [INK, box(48, 49, 52, 50.6)],
])

type Look = readonly [
  background: string,
  skin: string,
  hair: string,
  clothes: string,
  hairdo: keyof typeof HAIRDOS,
]

/** The people who can be chosen at the sign-in. The look of all others is derived from their name. */
const KNOWN_LOOKS: Record<string, Look> = {
  ada: ['#ffd166', '#fbdcc6', '#a8552b', '#17736a', 'bun'],
  bruno: ['#8ecae6', '#74472c', '#26201f', '#e4572e', 'beard'],
  cleo: ['#f4a6b8', '#eebd95', '#5b3a29', '#2c5aa0', 'long'],
  dilan: ['#95d5b2', '#d29a6c', '#26201f', '#6d3fa0', 'spikes'],
  emma: ['#6f86d6', '#fbdcc6', '#e0b04f', '#c2336b', 'plaits'],
  farid: ['#ffb38a', '#a56a43', '#26201f', '#f2f4f8', 'short'],
  greta: ['#5fb8b0', '#fbdcc6', '#b9bcc6', '#7d2e3c', 'curls'],
  hana: ['#e3e7ee', '#eebd95', '#26201f', '#e4572e', 'bob'],
  ivo: ['#cdb4f6', '#fbdcc6', '#a8552b', '#3f8f4f', 'hat'],
  joon: ['#f7e08a', '#eebd95', '#26201f', '#2c5aa0', 'short'],
  kofi: ['#95d5b2', '#74472c', '#26201f', '#ffd166', 'curls'],
}

/** Head and shoulders of somebody who smiles. */
export function paintPerson(name: string, size: number) {
  const { oneOf } = createSeededChoices(name)
  const [background, skin, hair, clothes, hairdo]: Look = KNOWN_LOOKS[name] ?? [
    oneOf(BACKGROUNDS),
    oneOf(SKINS),
    oneOf(HAIRS),
    oneOf(CLOTHES),
    oneOf(Object.keys(HAIRDOS) as Look[4][]),
  ]
  const { behind = [], before = [] }: ReturnType<Hairdo> = HAIRDOS[hairdo](hair, clothes, skin)
  return paint(size, [
    [background, everywhere],
    ...behind,
    [clothes, ellipse(50, 108, 40, 32)],
    [skin, [...box(42, 62, 58, 78), ...arc(50, 78, 8, 6, 0, 180)]],
    [skin, ellipse(28.5, 51, 4, 5)],
    [skin, ellipse(71.5, 51, 4, 5)],
    [skin, ellipse(50, 49, 21.5, 25)],
    ...before,
    [INK, ellipse(41, 50, 2.6, 3.2)],
    [INK, ellipse(59, 50, 2.6, 3.2)],
    [INK, [...arc(50, 59, 7.5, 6, 0, 180), ...arc(50, 59, 7.5, 3.6, 180, 0)]],
    ...(oneOf([true, false, false, false]) ? GLASSES : []),
  ])
}
