/** A place that somebody has chosen. */
export interface PickedLocation {
  /** What it is called; empty where nobody knows. */
  name: string
  formattedAddress: string
  /** Only of a place that was found by a search. */
  placeId?: string
  latitude: number | null
  longitude: number | null
}
