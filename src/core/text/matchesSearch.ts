/** Whether one of these names contains the text, regardless of case. */
export function matchesSearch(text: string, names: readonly (string | null | undefined)[]): boolean {
  const wanted = text.toLowerCase()
  return names.some((name) => name?.toLowerCase().includes(wanted))
}
