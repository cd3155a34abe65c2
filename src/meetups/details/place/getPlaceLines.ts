import { parseLocationString } from '@/core/geo/locationText'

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
  location: string,
  place: Place | null | undefined,
  address: string | null | undefined,
): [name: string, whereabouts: string] {
  const { latitude, longitude } = parseLocationString(location)
  const coordinates = [latitude, longitude].map((degrees) => degrees?.toFixed(6)).join(', ')
  const whereabouts = (place && formatCity(place)) || coordinates
  return [place?.name || place?.formattedAddress || address || whereabouts, whereabouts]
}
