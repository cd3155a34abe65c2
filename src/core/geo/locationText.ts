import type { MapBounds } from './bounds'
import type { LatLng, Location } from './LatLng'

/** Reads the place of a meetup or a club, such as "[-0.12, 51.5]": the longitude comes first. */
export function parseLocationString(text: string): Location {
  const [longitude, latitude] = text.replace('[', '').replace(']', '').split(',').map(Number.parseFloat)
  return { latitude: latitude ?? Number.NaN, longitude: longitude ?? Number.NaN }
}

/** Unlike in `parseLocationString`, the latitude comes first. */
const writeCorner = ({ lat, lng }: LatLng) => `[${lat}, ${lng}]`

/** The corners of a box in the form that queries for groups expect. */
export const boundsToCoordinateStrings = ({ sw, ne }: MapBounds): { sw: string; ne: string } => ({
  sw: writeCorner(sw),
  ne: writeCorner(ne),
})

/** A meetup's place in the form that `parseLocationString` reads. Undefined if it has no place. */
export const writeLocationString = ({ latitude, longitude }: Location = {}): string | undefined =>
  typeof latitude === 'number' && typeof longitude === 'number' ? `[${longitude}, ${latitude}]` : undefined

/** Adding 0 removes the sign from -0, which is what a place just off the meridian rounds to. */
const formatDegrees = (degrees: number) => (Number(degrees.toFixed(6)) + 0).toFixed(6)

/** For people to read, such as "51.476900, 0.001000". */
export const formatCoordinates = ({ lat, lng }: LatLng): string =>
  `${formatDegrees(lat)}, ${formatDegrees(lng)}`
