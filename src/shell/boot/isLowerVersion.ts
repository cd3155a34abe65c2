/** Compares versions such as "1.9.0" and "2.0" number by number. Parts that are missing or not numbers count as 0. */
export function isLowerVersion(version: string, than: string): boolean {
  const numbers = (text: string) => text.split('.').map((part) => Number.parseInt(part, 10) || 0)
  const [own, other] = [numbers(version), numbers(than)]
  const length = Math.max(own.length, other.length)
  for (let place = 0; place < length; place++) {
    const difference = (own[place] ?? 0) - (other[place] ?? 0)
    if (difference) return difference < 0
  }
  return false
}
