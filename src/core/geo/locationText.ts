import type { MapBounds } from './bounds'
import type { LatLng, Location } from './LatLng'

/** Reads the place of a meetup or a club, such as "[-0.12, 51.5]": the longitude stands first. */
export function parseLocationString(text: string): Location {
  const [longitude, latitude] = text.replace('[', '').replace(']', '').split(',').map(Number.parseFloat)
  return { latitude: latitude ?? Number.NaN, longitude: longitude ?? Number.NaN }
}

/** Unlike in `parseLocationString`, the latitude stands first. */
const writeCorner = ({ lat, lng }: LatLng) => `[${lat}, ${lng}]`

/** The corners of a box as queries for groups want them. */
export const boundsToCoordinateStrings = ({ sw, ne }: MapBounds): { sw: string; ne: string } => ({
  sw: writeCorner(sw),
  ne: writeCorner(ne),
})

/** The place of a meetup as `parseLocationString` reads it. Undefined when it has no place. */
export const writeLocationString = ({ latitude, longitude }: Location = {}): string | undefined =>
  typeof latitude === 'number' && typeof longitude === 'number' ? `[${longitude}, ${latitude}]` : undefined

/** Adding 0 takes the sign from -0, which a place just off the meridian is rounded to. */
const formatDegrees = (degrees: number) => (Number(degrees.toFixed(6)) + 0).toFixed(6)

/** As people read them, such as "51.476900, 0.001000". */
export const formatCoordinates = ({ lat, lng }: LatLng): string =>
  `${formatDegrees(lat)}, ${formatDegrees(lng)}`
