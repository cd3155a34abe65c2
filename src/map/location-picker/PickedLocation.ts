/** A place that somebody has chosen. */
export interface PickedLocation {
  /** Its name, or empty if nobody knows it. */
  name: string
  formattedAddress: string
  /** Only for a place that was found by a search. */
  placeId?: string
  latitude: number | null
  longitude: number | null
}
