/** What the parser has to pair or to nest, and where an address could end: from many of these, it reads the rest again. */
const SIGNS = /[*_~`<>&\\[\]!=\n.,:;?"')]/g

const MOST_SIGNS = 500
const LONGEST = 8000
const MOST_STEPS = 1_000_000

/** Whether a phone would stand still while it reads a text. People write far less, but anybody can send more. */
export function isSlowMarkdown(markdown: string): boolean {
  if (markdown.length > LONGEST) return true
  const signs = markdown.match(SIGNS)?.length ?? 0
  return signs > MOST_SIGNS || signs * markdown.length > MOST_STEPS
}
