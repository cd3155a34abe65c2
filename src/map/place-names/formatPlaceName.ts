/** The city, the region and the country that a place is in. Any of them can be empty or missing. */
export interface PlaceNameParts {
  cityShort?: string | null
  cityLong?: string | null
  adminShort?: string | null
  adminLong?: string | null
  countryShort?: string | null
  countryLong?: string | null
}

const MAX_LENGTH = 25

const cut = (name: string) => (name.length > MAX_LENGTH ? `${name.slice(0, MAX_LENGTH)}...` : name)

/** The smallest part and the next one around it that has another name, such as "Haarlem, North Holland". */
export function formatPlaceName(parts: PlaceNameParts): string {
  const [smallest, ...larger] = [
    { short: parts.cityShort, long: parts.cityLong },
    { short: parts.adminShort, long: parts.adminLong },
    { short: parts.countryShort, long: parts.countryLong },
  ].filter(({ short }) => short)
  const around = larger.find(({ short, long }) => short !== smallest!.short && long !== smallest!.long)
  return [smallest, around].flatMap((part) => (part?.short ? cut(part.short) : [])).join(', ')
}
