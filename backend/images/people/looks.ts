import { FAMILIES, type Origin } from '../../accounts/names'
import { createSeededChoices } from '../createSeededChoices'
import type { BEARDS, HairdoName } from './hairdos'

type Beard = keyof typeof BEARDS

export interface Look {
  background: string
  skin: string
  hair: string
  clothes: string
  collar: 'round' | 'shirt' | 'ringed'
  hairdo: HairdoName
  beard: Beard | null
  hasGlasses: boolean
  /** Whether teeth show. */
  grins: boolean
  isMirrored: boolean
}

const BACKGROUNDS = ['#ffe08f', '#a9d8ee', '#f8bccb', '#b5e0c2', '#d3c5f5', '#ffc5a3', '#8fd0c8', '#b4c3f3']
const CLOTHES = ['#e4572e', '#17736a', '#2c5aa0', '#6d3fa0', '#2f3b52', '#c2336b', '#3f8f4f', '#f0a929']

/** Hair. */
const black = '#2a2225'
const dark = '#49302a'
const brown = '#7a4a2e'
const red = '#b5562b'
const blond = '#dba544'
const grey = '#b4b6c0'

/** Skin. */
const pale = '#fadcc6'
const fair = '#f6cfad'
const beige = '#efbf97'
const tan = '#dca274'
const olive = '#cb9062'
const bronze = '#b0744a'
const chestnut = '#925e3e'
const umber = '#7d4c31'
const ebony = '#643c28'

const HAIRDOS_OF_WOMEN: HairdoName[] = [
  'straight',
  'wavy',
  'bob',
  'bun',
  'ponytail',
  'curls',
  'plaits',
  'loose',
]
const HAIRDOS_OF_MEN: HairdoName[] = [
  'short',
  'quiff',
  'cropped',
  'curlyTop',
  'spiky',
  'short',
  'quiff',
  'curlyTop',
  'beanie',
  'cap',
]
const HAIRDOS_OF_ANYBODY: HairdoName[] = ['beanie', 'cap', 'curlyTop']

interface Looks {
  skins: string[]
  hairs: string[]
  /** Hairdos, where they differ from the usual ones. */
  women?: HairdoName[]
  men?: HairdoName[]
}

const LOOKS_BY_ORIGIN: Record<Origin, Looks> = {
  africa: {
    skins: [umber, chestnut, ebony],
    hairs: [black, black, dark],
    women: ['afro', 'puffs', 'bun', 'curls', 'wrap', 'plaits'],
    men: ['cropped', 'curlyTop', 'bald', 'cap'],
  },
  eastAsia: { skins: [fair, beige], hairs: [black, black, dark] },
  europe: { skins: [fair, beige, pale], hairs: [dark, brown, black, brown, red] },
  latinAmerica: { skins: [tan, olive, beige], hairs: [black, dark, brown] },
  middleEast: { skins: [tan, olive, beige], hairs: [black, dark, brown] },
  north: { skins: [pale, fair], hairs: [blond, red, brown, blond, dark] },
  southAsia: { skins: [bronze, olive, chestnut], hairs: [black, black, dark] },
}

/** The fixed parts of somebody's look, by first name. The rest is derived from the whole id. */
const KNOWN_LOOKS: Record<string, Partial<Look>> = {
  ada: { background: '#ffe08f', skin: pale, hair: red, clothes: '#17736a', hairdo: 'bun' },
  bruno: { skin: umber, hair: black, hairdo: 'cropped', beard: 'full' },
  cleo: { skin: beige, hair: dark, hairdo: 'wavy' },
  dilan: { skin: olive, hair: black, hairdo: 'spiky' },
  emma: { skin: pale, hair: blond, hairdo: 'plaits' },
  farid: { skin: olive, hair: black, hairdo: 'short', beard: 'short' },
  greta: { skin: fair, hair: grey, hairdo: 'curls', hasGlasses: true },
  hana: { skin: fair, hair: black, hairdo: 'bob' },
  ivo: { skin: fair, hair: brown, hairdo: 'beanie', beard: 'moustache' },
  joon: { skin: beige, hair: black, hairdo: 'quiff', hasGlasses: true },
  kofi: { skin: ebony, hair: black, hairdo: 'afro', beard: 'short' },
  lena: { skin: pale, hair: blond, hairdo: 'bob' },
  mila: { skin: pale, hair: red, hairdo: 'wavy' },
  oskar: { skin: pale, hair: blond, hairdo: 'short', beard: 'full' },
  pilar: { skin: tan, hair: dark, hairdo: 'ponytail' },
  theo: { skin: chestnut, hair: black, hairdo: 'curlyTop', beard: 'short' },
  yara: { skin: olive, hair: dark, hairdo: 'curls' },
  // From the crowd.
  agnes: { hair: grey, hairdo: 'bun' },
  arthur: { hair: grey, hairdo: 'tufts', beard: 'moustache' },
  colette: { hair: grey, hairdo: 'bob' },
  dawit: { hairdo: 'afro', beard: 'full' },
  harjit: { hairdo: 'turban', beard: 'full' },
  jaspal: { hairdo: 'turban', beard: 'short' },
  lars: { hair: grey, hairdo: 'tufts', beard: 'full' },
  layla: { hairdo: 'scarf' },
  mariama: { hairdo: 'scarf' },
  nasrin: { hairdo: 'scarf' },
  xiulan: { hair: grey, hairdo: 'loose' },
}

/** What the first names in the crowd tell about people. */
const KNOWN_NAMES = new Map(
  FAMILIES.flatMap(([, origin, women, men], family) =>
    `${women} ${men}`
      .split(' ')
      .map((name) => [name.toLowerCase(), { origin, family, isMan: men.includes(name) }] as const),
  ),
)

/** The look of the person with this id, which begins with the first name. */
export function getLook(id: string): Look {
  const { oneOf } = createSeededChoices(id)
  const firstName = id.split('-')[0]!
  const known = KNOWN_NAMES.get(firstName)
  const {
    skins,
    hairs,
    women = HAIRDOS_OF_WOMEN,
    men = HAIRDOS_OF_MEN,
  } = LOOKS_BY_ORIGIN[known?.origin ?? 'europe']
  const hairdos = known?.isMan ? men : women
  return {
    // Neighbours in the crowd have different ones.
    background: known ? BACKGROUNDS[known.family % BACKGROUNDS.length]! : oneOf(BACKGROUNDS),
    skin: oneOf(skins),
    hair: oneOf(hairs),
    clothes: oneOf(CLOTHES),
    collar: oneOf(['round', 'shirt', 'round', 'ringed', 'round']),
    hairdo: oneOf(known ? hairdos : HAIRDOS_OF_ANYBODY),
    beard: known?.isMan ? oneOf(['full', null, 'short', null, null, 'moustache', null]) : null,
    hasGlasses: oneOf([true, false, false, false, false]),
    grins: oneOf([true, false]),
    isMirrored: oneOf([true, false]),
    ...KNOWN_LOOKS[firstName],
  }
}
