import type { LatLng, Location } from '@/core/geo/LatLng'
import { MapObjectType } from '@/map/record/MapObjectType'

interface PlacedObject {
  readonly mapObjectType: string
  readonly event: { readonly mapObjectLocation: Location | null | undefined } | null | undefined
  readonly park: { readonly location: Location | null | undefined } | null | undefined
}

/** Where a meetup or a park is. Here 0 is a coordinate like any other. */
export function getPublicMapObjectPosition({ mapObjectType, event, park }: PlacedObject): LatLng | null {
  const locations: Record<string, Location | null | undefined> = {
    [MapObjectType.CA_EVENT]: event?.mapObjectLocation,
    [MapObjectType.PARK]: park?.location,
  }
  const { latitude, longitude } = locations[mapObjectType] ?? {}
  return typeof latitude === 'number' && typeof longitude === 'number'
    ? { lat: latitude, lng: longitude }
    : null
}
