import { isPlace } from './isPlace'

/** The text is a JSON list. */
export const isLocation = (text: string): boolean => {
  const [lng, lat] = (/^\[(-?[\d.e-]+), (-?[\d.e-]+)\]$/.exec(text)?.slice(1) ?? []).map(Number)
  return isPlace({ lat, lng })
}
