/** What the parser has to pair or to nest: its time grows with the square of their number. */
const SIGNS = /[*_~`<>&\\[\]!=\n]/g

const MOST_SIGNS = 500
const LONGEST = 8000

/** Whether a phone would stand still while it reads a text. People write far less, but anybody can send more. */
export const isSlowMarkdown = (markdown: string): boolean =>
  markdown.length > LONGEST || (markdown.match(SIGNS)?.length ?? 0) > MOST_SIGNS
