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

const BLACK = '#2a2225'
const DARK = '#49302a'
const BROWN = '#7a4a2e'
const RED = '#b5562b'
const BLOND = '#dba544'
const GREY = '#b4b6c0'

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
    skins: ['#7d4c31', '#925e3e', '#643c28'],
    hairs: [BLACK, BLACK, DARK],
    women: ['afro', 'puffs', 'bun', 'curls', 'wrap', 'plaits'],
    men: ['cropped', 'curlyTop', 'bald', 'cap'],
  },
  eastAsia: { skins: ['#f6cfa8', '#efc09a', '#f9dabb'], hairs: [BLACK, BLACK, DARK] },
  europe: { skins: ['#f7cfb0', '#ecb68f', '#fadcc6'], hairs: [DARK, BROWN, BLACK, BROWN, RED] },
  latinAmerica: { skins: ['#d99e70', '#c58557', '#ecb68f'], hairs: [BLACK, DARK, BROWN] },
  middleEast: { skins: ['#e3ab7f', '#cf9465', '#efc09a'], hairs: [BLACK, DARK, BROWN] },
  north: { skins: ['#fadcc6', '#f7cfb0'], hairs: [BLOND, RED, BROWN, BLOND, DARK] },
  southAsia: { skins: ['#b87a4c', '#a3683f', '#cf9465'], hairs: [BLACK, BLACK, DARK] },
}

/** What is certain about somebody's look, by the first name. The rest is derived from the whole name. */
const KNOWN_LOOKS: Record<string, Partial<Look>> = {
  ada: { background: '#ffe08f', skin: '#fadcc6', hair: RED, clothes: '#17736a', hairdo: 'bun' },
  bruno: {
    background: '#a9d8ee',
    skin: '#7d4c31',
    hair: BLACK,
    clothes: '#e4572e',
    hairdo: 'cropped',
    beard: 'full',
  },
  cleo: { background: '#f8bccb', skin: '#ecb68f', hair: DARK, clothes: '#2c5aa0', hairdo: 'wavy' },
  dilan: { background: '#b5e0c2', skin: '#cf9465', hair: BLACK, clothes: '#6d3fa0', hairdo: 'spiky' },
  emma: { background: '#b4c3f3', skin: '#fadcc6', hair: BLOND, clothes: '#c2336b', hairdo: 'plaits' },
  farid: {
    background: '#ffc5a3',
    skin: '#cf9465',
    hair: BLACK,
    clothes: '#2f3b52',
    hairdo: 'short',
    beard: 'short',
  },
  greta: {
    background: '#8fd0c8',
    skin: '#f7cfb0',
    hair: GREY,
    clothes: '#c2336b',
    hairdo: 'curls',
    hasGlasses: true,
  },
  hana: { background: '#d3c5f5', skin: '#f6cfa8', hair: BLACK, clothes: '#e4572e', hairdo: 'bob' },
  ivo: {
    background: '#b5e0c2',
    skin: '#f7cfb0',
    hair: BROWN,
    clothes: '#3f8f4f',
    hairdo: 'beanie',
    beard: 'moustache',
  },
  joon: {
    background: '#ffe08f',
    skin: '#efc09a',
    hair: BLACK,
    clothes: '#2c5aa0',
    hairdo: 'quiff',
    hasGlasses: true,
  },
  kofi: {
    background: '#ffc5a3',
    skin: '#643c28',
    hair: BLACK,
    clothes: '#17736a',
    hairdo: 'afro',
    beard: 'short',
  },
  lena: { background: '#a9d8ee', skin: '#fadcc6', hair: BLOND, clothes: '#6d3fa0', hairdo: 'bob' },
  oskar: {
    background: '#d3c5f5',
    skin: '#fadcc6',
    hair: BLOND,
    clothes: '#2f3b52',
    hairdo: 'short',
    beard: 'full',
  },
  pilar: { background: '#8fd0c8', skin: '#d99e70', hair: DARK, clothes: '#f0a929', hairdo: 'ponytail' },
  agnes: { hair: GREY, hairdo: 'bun' },
  arthur: { hair: GREY, hairdo: 'tufts', beard: 'moustache' },
  colette: { hair: GREY, hairdo: 'bob' },
  dawit: { hairdo: 'afro', beard: 'full' },
  harjit: { hairdo: 'turban', beard: 'full' },
  jaspal: { hairdo: 'turban', beard: 'short' },
  lars: { hair: GREY, hairdo: 'tufts', beard: 'full' },
  layla: { hairdo: 'scarf' },
  mariama: { hairdo: 'scarf' },
  nasrin: { hairdo: 'scarf' },
  xiulan: { hair: GREY, hairdo: 'loose' },
}

/** What the first names of the crowd tell about people. */
const KNOWN_NAMES = new Map(
  FAMILIES.flatMap(([, origin, women, men], family) =>
    `${women} ${men}`
      .split(' ')
      .map((name) => [name.toLowerCase(), { origin, family, isMan: men.includes(name) }] as const),
  ),
)

/** The look of the person with this id. It begins with the first name. */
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
    // People who follow each other in the crowd have different ones.
    background: BACKGROUNDS[(known?.family ?? 0) % BACKGROUNDS.length]!,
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
