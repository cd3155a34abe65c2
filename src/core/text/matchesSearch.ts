/** Leaves out what people may type differently: "José" and the wide "ｊｏｓｅ" become "JOSE". */
const simplify = (text: string) =>
  text
    .normalize('NFKD')
    .replace(/[\u0300-\u036f]/g, '')
    .toUpperCase()

/**
 * Whether one of these names contains the text, regardless of case, accents and widths. It may begin with the "@" of a
 * username.
 */
export function matchesSearch(text: string, names: readonly (string | null | undefined)[]): boolean {
  const wanted = simplify(text)
  return names.some((name) => name != null && simplify(`@${name}`).includes(wanted))
}
