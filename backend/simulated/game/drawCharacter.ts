const SKINS = ['#fadcc6', '#efbf97', '#cb9062', '#925e3e', '#643c28']
const HAIRS = ['#2a2225', '#7a4a2e', '#b5562b', '#dba544', '#e9e6f2']
const COATS = ['#b8431f', '#1f7a6d', '#3f5fa8', '#7d4aa8', '#c58a1c', '#4c7a34']
const INK = '#2b2226'

/** Headgear has the colour of the coat or, as `metal`, that of the blade. */
const HEADGEAR = {
  hood: '<path d="M24 62C18 22 34 8 50 6S82 22 76 62L69 44Q50 22 31 44Z"/>',
  horns:
    '<path class="metal" d="M28 30Q10 26 10 4 20 18 36 20ZM72 30Q90 26 90 4 80 18 64 20Z"/><path d="M27 44C25 20 38 12 50 12S75 20 73 44Q50 32 27 44Z"/>',
  hat: '<path class="metal" d="M64 24Q84 18 88 0 72 2 62 16Z"/><path d="M31 30C32 14 40 10 50 10S68 14 69 30Q92 32 92 40 50 28 8 40 8 32 31 30Z"/>',
  ears: '<path d="M27 40 22 4 46 20H54L78 4 73 40Q50 26 27 40Z"/>',
  circlet: '<path class="metal" d="M28 34Q50 24 72 34V40Q50 30 28 40Z"/><path d="m50 16 7 11-7 9-7-9Z"/>',
}

/** Derives choices from a text, so that the same text always leads to the same ones. */
function createChoices(text: string) {
  let seed = 0
  const mix = (value: number) => {
    seed = Math.imul(seed ^ value, 0x01000193)
    seed ^= seed >>> 15
  }
  for (const letter of text) mix(letter.codePointAt(0)!)
  return <Item>(items: readonly Item[]): Item => {
    mix(items.length)
    return items[(seed >>> 8) % items.length]!
  }
}

/**
 * A hunter in Grimhollow, who always looks the same: 100 wide and 240 high, or only head and shoulders, which are 100
 * high. `frame` is the view box of the surrounding picture.
 */
export function drawCharacter(playerId: string, isWhole: boolean, frame: string): string {
  const oneOf = createChoices(playerId)
  const [skin, hair, coat, headgear] = [
    oneOf(SKINS),
    oneOf(HAIRS),
    oneOf(COATS),
    oneOf(Object.values(HEADGEAR)),
  ]
  return [
    `<svg xmlns="http://www.w3.org/2000/svg" width="600" height="600" viewBox="${frame}" fill="${coat}">`,
    `<svg width="100" height="${isWhole ? 240 : 100}">`,
    `<style>.metal{fill:#dfe5ee}.ink{fill:${INK}}</style>`,
    // The sword on the back.
    '<path class="metal" d="m84 50 8 6-66 90-6-4Z"/><path class="ink" d="m78 52 18 13-3 4-18-13ZM88 50l8-12 5 4-8 12Z"/>',
    '<path class="ink" d="M32 150H48V232H26ZM52 150H68L74 232H52Z"/>',
    `<path fill="${hair}" d="M30 78Q18 76 24 50C22 26 36 16 50 16S78 26 76 50Q82 76 70 78L66 54H34Z"/>`,
    '<path d="M8 112C8 88 26 80 42 78H58C74 80 92 88 92 112L78 118 74 168H26L22 118Z"/>',
    '<path class="metal" d="M6 100Q10 82 30 82L26 104ZM94 100Q90 82 70 82L74 104ZM25 140H75V147H25Z"/>',
    `<path fill="${skin}" d="M41 64V80Q50 88 59 80V64ZM30 44C30 62 39 72 50 72S70 62 70 44C70 28 62 20 50 20S30 28 30 44Z"/>`,
    `<path fill="${hair}" d="M29 46C27 24 38 16 50 16S73 24 71 46L64 34Q50 40 36 34Z"/>`,
    '<g class="ink"><circle cx="41" cy="50" r="3"/><circle cx="59" cy="50" r="3"/><path d="M43 61q7 5 14 0-7 2-14 0Z"/></g>',
    headgear,
    '</svg></svg>',
  ].join('')
}
