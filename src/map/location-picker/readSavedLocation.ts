import type { Location } from '@/core/geo/LatLng'
import { parseLocationString } from '@/core/geo/locationText'
import type { PickedLocation } from './PickedLocation'

/** Where a meetup or a group is, as the backend sends it. */
interface Saved {
  readonly place?:
    | (Location & {
        readonly name?: string | null
        readonly formattedAddress?: string | null
        readonly placeId?: string | null
      })
    | null
  readonly location?: string | null
  readonly address?: string | null
}

const toKnown = (coordinate: number | null | undefined) =>
  Number.isFinite(coordinate) ? (coordinate as number) : null

/** A place that was found by a search has a record of its own. Otherwise there may only be a name that somebody typed. */
export function readSavedLocation({ place, location, address }: Saved): PickedLocation | undefined {
  if (place) {
    const { name, formattedAddress, placeId, latitude, longitude } = place
    return {
      name: name ?? '',
      formattedAddress: formattedAddress ?? '',
      placeId: placeId ?? undefined,
      latitude: latitude ?? null,
      longitude: longitude ?? null,
    }
  }
  const coordinates = parseLocationString(location ?? '')
  const latitude = toKnown(coordinates.latitude)
  const longitude = toKnown(coordinates.longitude)
  const name = address ?? ''
  return name || latitude !== null ? { name, formattedAddress: name, latitude, longitude } : undefined
}
