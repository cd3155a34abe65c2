import { createSeededChoices } from './createSeededChoices'

const COATS = ['#ff8a5c', '#6fc3df', '#8fd694', '#c792ea', '#ffd166', '#f78fb3', '#7f8fe8', '#5fb8b0']
const EARS = {
  round: '<circle cx="27" cy="24" r="12"/><circle cx="73" cy="24" r="12"/>',
  pointed: '<path d="M18 42 20 8 44 24zM82 42 80 8 56 24z"/>',
  long: '<rect x="26" y="2" width="13" height="42" rx="6"/><rect x="61" y="2" width="13" height="42" rx="6"/>',
  horns: '<path d="M30 30Q16 26 14 8q20 2 28 16zM70 30q14-4 16-22-20 2-28 16z"/>',
}
const INK = '#2a2327'

const svg = (content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="100" height="100" viewBox="0 0 100 100">${content}</svg>`

/** A creature of the games. The same name always looks the same. */
export function drawCreature(name: string): string {
  const { between, oneOf } = createSeededChoices(name)
  const coat = oneOf(COATS)
  const ears = oneOf(Object.values(EARS))
  const [width, eye, gap] = [between(32, 40), between(4, 7), between(12, 17)]
  return svg(
    `<g fill="${coat}" stroke="${INK}" stroke-width="3" stroke-linejoin="round">${ears}<ellipse cx="50" cy="58" rx="${width}" ry="34"/></g><ellipse cx="50" cy="74" rx="${width * 0.55}" ry="14" fill="#fff8"/><g fill="${INK}"><circle cx="${50 - gap}" cy="52" r="${eye}"/><circle cx="${50 + gap}" cy="52" r="${eye}"/></g><path d="M42 66q8 8 16 0" fill="none" stroke="${INK}" stroke-width="3" stroke-linecap="round"/>`,
  )
}

/** The egg from which a creature hatches, in the colour of its level. */
export function drawEgg(level: string): string {
  const { oneOf } = createSeededChoices(`egg ${level}`)
  return svg(
    `<path d="M50 6C74 6 86 40 86 60a36 34 0 0 1-72 0C14 40 26 6 50 6Z" fill="#fff7e8" stroke="${INK}" stroke-width="3"/><path d="m16 52 12-10 11 10 11-10 11 10 11-10 12 10v12L72 54 61 64 50 54 39 64 28 54 16 64Z" fill="${oneOf(COATS)}"/>`,
  )
}
