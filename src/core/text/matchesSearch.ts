/** These are letters of their own, whose strokes Unicode doesn't separate from them. */
const PLAIN_LETTERS: Record<string, string> = { Đ: 'D', Ł: 'L', Ø: 'O' }

/** Leaves out what people may type differently: "José" and the wide "ｊｏｓｅ" become "JOSE", and "Łukasz" "LUKASZ". */
const simplify = (text: string) =>
  text
    .normalize('NFKD')
    .replace(/[\u0300-\u036f]/g, '')
    .toUpperCase()
    .replace(/[ĐŁØ]/g, (letter) => PLAIN_LETTERS[letter]!)

/**
 * Whether one of these names contains the text, regardless of case, accents and widths. It may begin with the "@" of a
 * username.
 */
export function matchesSearch(text: string, names: readonly (string | null | undefined)[]): boolean {
  const wanted = simplify(text)
  return names.some((name) => name != null && simplify(`@${name}`).includes(wanted))
}
