import { deburr } from 'es-toolkit'

/** Leaves out what people may type differently: "José" and the wide "ｊｏｓｅ" become "JOSE", and "Łukasz" "LUKASZ". */
const simplify = (text: string) => deburr(text.normalize('NFKD')).toUpperCase()

/**
 * Whether one of these names contains the text, regardless of case, accents and widths. It may begin with the "@" of a
 * username.
 */
export function matchesSearch(text: string, names: readonly (string | null | undefined)[]): boolean {
  const wanted = simplify(text)
  return names.some((name) => name != null && simplify(`@${name}`).includes(wanted))
}
