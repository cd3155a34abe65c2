import { sumBy } from 'es-toolkit'

/** What the parser has to pair or to nest: its time grows with the square of their number. */
const SIGNS = /[*_~`<>&\\[\]!=\n]|-(?=\s)/g

/** Each is a link to be drawn. At each sign with which one could end, the parser looks ahead, perhaps over all the others. */
const ADDRESSES = /(?:www\.|:\/\/)\S*/gi
const ENDS = /[!"&'()*,.:;<?\]_~]/g

const LONGEST = 8000
const MOST_SIGNS = 500
const MOST_ADDRESSES = 100
const MOST_LOOKS = 20_000

const count = (text: string, signs: RegExp): number => text.match(signs)?.length ?? 0

/** Whether a phone would stand still while it reads a text. People write far less, but anybody can send more. */
export function isSlowMarkdown(markdown: string): boolean {
  if (markdown.length > LONGEST || count(markdown, SIGNS) > MOST_SIGNS) return true
  const addresses = markdown.match(ADDRESSES) ?? []
  return (
    addresses.length > MOST_ADDRESSES || sumBy(addresses, (address) => count(address, ENDS) ** 2) > MOST_LOOKS
  )
}
