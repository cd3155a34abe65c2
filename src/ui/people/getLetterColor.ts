const AVATAR_LETTER_COLORS = [
  '#16BCF0',
  '#FF731E',
  '#03CE76',
  '#FF453F',
  '#F9BA2E',
  '#3571C5',
  '#ACB6C5',
  '#FF80A2',
] as const

/** The colour behind somebody's letter: always the same for a name. */
export function getLetterColor(name: string): string {
  let sum = 0
  for (const unit of name.toLowerCase().split('')) sum += unit.charCodeAt(0)
  return AVATAR_LETTER_COLORS[sum % AVATAR_LETTER_COLORS.length]!
}
