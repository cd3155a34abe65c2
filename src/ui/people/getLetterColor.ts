interface LetterColor {
  background: string
  /** Whether the background is so light that the letter has to be dark. */
  isPale: boolean
}

const AVATAR_LETTER_COLORS: readonly LetterColor[] = [
  { background: '#16BCF0', isPale: true },
  { background: '#FF731E', isPale: true },
  { background: '#03CE76', isPale: true },
  { background: '#FF453F', isPale: true },
  { background: '#F9BA2E', isPale: true },
  { background: '#3571C5', isPale: false },
  { background: '#ACB6C5', isPale: true },
  { background: '#FF80A2', isPale: true },
]

/** The colour behind somebody's letter: always the same for a name. */
export function getLetterColor(name: string): LetterColor {
  let sum = 0
  for (const unit of name.toLowerCase().split('')) sum += unit.charCodeAt(0)
  return AVATAR_LETTER_COLORS[sum % AVATAR_LETTER_COLORS.length]!
}
