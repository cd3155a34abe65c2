import { sumBy } from 'es-toolkit'

/** What the parser has to pair or to nest: its time grows with the square of their number. */
const SIGNS = /[*_~`<>&\\[\]!=\n]|\r(?!\n)|-(?=\s)/g

/** After such a backtick, code may begin that has no end. For each, the parser looks through the whole rest. */
const ESCAPED_BACKTICKS = /\\`/g

/** Behind an image without an end, the parser looks back over all words before each one, also if it begins with a sign. */
const WORDS = /[^\w+./-][\w+.-]/g

/** Each is a link to be drawn. At each sign with which one could end, the parser looks ahead, perhaps over all the others. */
const ADDRESSES = /(?:www\.|:\/\/)\S*/gi
const ENDS = /[!"&'()*,.:;<?\]_~]/g

const LONGEST = 8000
const MOST_SIGNS = 500
const MOST_ESCAPED_BACKTICKS = 20
const MOST_WORDS = 2000
const MOST_ADDRESSES = 100
const MOST_LOOKS = 20_000

const count = (text: string, signs: RegExp): number => text.match(signs)?.length ?? 0

/** Whether a phone would stand still while it reads a text. People write far less, but anybody can send more. */
export function isSlowMarkdown(markdown: string): boolean {
  if (markdown.length > LONGEST || count(markdown, SIGNS) > MOST_SIGNS) return true
  if (count(markdown, ESCAPED_BACKTICKS) > MOST_ESCAPED_BACKTICKS) return true
  if (count(markdown, WORDS) > MOST_WORDS) return true
  const addresses = markdown.match(ADDRESSES) ?? []
  return (
    addresses.length > MOST_ADDRESSES || sumBy(addresses, (address) => count(address, ENDS) ** 2) > MOST_LOOKS
  )
}
