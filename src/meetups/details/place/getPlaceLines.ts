import type { LatLng } from '@/core/geo/LatLng'
import { formatCoordinates } from '@/core/geo/locationText'

interface Place {
  readonly name?: string | null
  readonly formattedAddress?: string | null
  readonly cityLongName?: string | null
  readonly stateShortName?: string | null
  readonly countryShortName?: string | null
}

/** "Haarlem, NH", or "Haarlem, NL" where no state is known. Alone, a city says too little. */
function formatCity({ cityLongName, stateShortName, countryShortName }: Place): string {
  const around = stateShortName || countryShortName
  return cityLongName && around ? `${cityLongName}, ${around}` : ''
}

/** The place by its name, and where that is. Coordinates stand in for what nobody has named. */
export function getPlaceLines(
  point: LatLng | null,
  place: Place | null | undefined,
  address: string | null | undefined,
): [name: string, whereabouts: string] {
  const whereabouts = (place && formatCity(place)) || (point ? formatCoordinates(point) : '')
  return [place?.name || place?.formattedAddress || address || whereabouts, whereabouts]
}
