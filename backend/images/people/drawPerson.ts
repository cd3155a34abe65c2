import { BEARDS, HAIRDOS, type Hairdo } from './hairdos'
import { getLook } from './looks'

const INK = '#2b2226'

const COLLARS = {
  round: '',
  ringed: '<path fill="none" stroke="#fff" stroke-width="3" d="M38 78Q50 93 62 78"/>',
  shirt: '<path fill="#fff" d="M40 76L50 87L41 94L33 79ZM60 76L50 87L59 94L67 79Z"/>',
}
const SMILE = `<path fill="none" stroke="${INK}" stroke-width="2.2" stroke-linecap="round" d="M43 61Q50 67 57 61"/>`
const GRIN = '<path fill="#fff" d="M41 60Q50 62 59 60Q58 69 50 69T41 60Z"/>'
const GLASSES = `<g fill="none" stroke="${INK}" stroke-width="1.8"><circle cx="41" cy="48" r="7"/><circle cx="59" cy="48" r="7"/><path d="M48 47Q50 45.5 52 47M34 47L30 46M66 47L70 46"/></g>`

/** Head and shoulders of somebody who smiles. The same person always looks the same. */
export function drawPerson(id: string): string {
  const look = getLook(id)
  const { skin, hair } = look
  const { behind = '', before = '' }: Hairdo = HAIRDOS[look.hairdo]
  return [
    `<svg xmlns="http://www.w3.org/2000/svg" width="600" height="600" viewBox="6 3 88 88" color="${look.clothes}">`,
    `<path fill="${look.background}" d="M0 0H100V100H0Z"/>`,
    `<g${look.isMirrored ? ' transform="matrix(-1 0 0 1 100 0)"' : ''}>`,
    // Ears, which long hair covers.
    `<g fill="${skin}"><circle cx="29" cy="50" r="5"/><circle cx="71" cy="50" r="5"/></g>`,
    `<g fill="${hair}">${behind}</g>`,
    '<path fill="currentColor" d="M6 100C7 85 24 80 40 77H60C76 80 93 85 94 100Z"/>',
    // The neck with the chin's shadow.
    `<path fill="${skin}" d="M41 62H59V78Q50 87 41 78Z"/>`,
    `<path fill="${INK}" opacity=".16" d="M41 66H59V73Q50 80 41 74Z"/>`,
    COLLARS[look.collar],
    `<path fill="${skin}" d="M30 43C30 62 39 73 50 73S70 62 70 43C70 28 62 20 50 20S30 28 30 43Z"/>`,
    '<g fill="#f0604d" opacity=".18"><circle cx="36" cy="56" r="4.5"/><circle cx="64" cy="56" r="4.5"/></g>',
    `<path fill="none" stroke="${hair}" stroke-width="2" stroke-linecap="round" d="M37 42Q41 39.5 45 41.500M55 41.500Q59 39.5 63 42"/>`,
    `<g fill="${hair}">${look.beard ? BEARDS[look.beard] : ''}${before}</g>`,
    `<g fill="${INK}"><circle cx="41" cy="48" r="2.8"/><circle cx="59" cy="48" r="2.8"/></g>`,
    look.grins || look.beard ? GRIN : SMILE,
    look.hasGlasses ? GLASSES : '',
    '</g></svg>',
  ].join('')
}
