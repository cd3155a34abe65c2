import type { LatLng } from '@/core/geo/LatLng'
import { formatCoordinates } from '@/core/geo/locationText'

interface Place {
  readonly name?: string | null
  readonly formattedAddress?: string | null
  readonly cityLongName?: string | null
  readonly stateShortName?: string | null
  readonly countryShortName?: string | null
}

/** "Haarlem, NH", or "Haarlem, NL" without a state. Empty without either, as a city's name alone is ambiguous. */
function formatCity({ cityLongName, stateShortName, countryShortName }: Place): string {
  const around = stateShortName || countryShortName
  return cityLongName && around ? `${cityLongName}, ${around}` : ''
}

/** The place's name, and the city or the coordinates where it is. If it has no name, those take its place. */
export function getPlaceLines(
  point: LatLng | null,
  place: Place | null | undefined,
  address: string | null | undefined,
): [name: string, whereabouts: string] {
  const whereabouts = (place && formatCity(place)) || (point ? formatCoordinates(point) : '')
  const name = place?.name || place?.formattedAddress || address || whereabouts
  return [name, name === whereabouts ? '' : whereabouts]
}
