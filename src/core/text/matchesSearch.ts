/** Whether one of these names contains the text, regardless of case. It may begin with the "@" of a username. */
export function matchesSearch(text: string, names: readonly (string | null | undefined)[]): boolean {
  const wanted = text.toLowerCase()
  return names.some((name) => name != null && `@${name}`.toLowerCase().includes(wanted))
}
