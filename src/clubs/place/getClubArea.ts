import { formatPlaceLabel } from './formatPlaceLabel'

interface Club {
  /** As its members have typed it. */
  readonly address?: string | null
  readonly place?: {
    readonly cityLongName?: string | null
    readonly stateShortName?: string | null
    readonly countryShortName?: string | null
  } | null
}

/** Where a group is at home, in a few words. */
export const getClubArea = ({ address, place }: Club): string =>
  (place ? formatPlaceLabel(place.cityLongName, place.stateShortName, place.countryShortName) : address) ?? ''
