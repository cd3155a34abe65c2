import { sumBy } from 'es-toolkit'

/** Characters that the parser has to pair or to nest, in a time that grows with the square of their number. */
const SIGNS = /[*_~`<>&\\[\]!=\n]|\r(?!\n)|-(?=\s)/g

/** Such a backtick may start code that never ends. For each one, the parser searches the whole rest of the text. */
const ESCAPED_BACKTICKS = /\\`/g

/** After an unclosed image, the parser looks back from each word, or sign that starts one, over all those before. */
const WORDS = /[^\w+./-][\w+.-]/g

/** Each is a link to render. At each character that could end one, the parser looks ahead, perhaps over all others. */
const ADDRESSES = /(?:www\.|:\/\/)\S*/gi
const ENDS = /[!"&'()*,.:;<?\]_~]/g

const LONGEST = 8000
const MAX_SIGNS = 500
const MAX_ESCAPED_BACKTICKS = 20
const MAX_WORDS = 2000
const MAX_ADDRESSES = 100
const MAX_LOOKS = 20_000

const count = (text: string, signs: RegExp): number => text.match(signs)?.length ?? 0

/** Whether parsing a text would freeze a phone. People write far less than this, but anybody can send more. */
export function isSlowMarkdown(markdown: string): boolean {
  if (markdown.length > LONGEST || count(markdown, SIGNS) > MAX_SIGNS) return true
  if (count(markdown, ESCAPED_BACKTICKS) > MAX_ESCAPED_BACKTICKS) return true
  if (count(markdown, WORDS) > MAX_WORDS) return true
  const addresses = markdown.match(ADDRESSES) ?? []
  return (
    addresses.length > MAX_ADDRESSES || sumBy(addresses, (address) => count(address, ENDS) ** 2) > MAX_LOOKS
  )
}
