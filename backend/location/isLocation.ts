import { isPlace } from './isPlace'

/** Whether a text is a place: a JSON list, longitude first. */
export const isLocation = (text: string): boolean => {
  const [lng, lat] = (/^\[(-?[\d.e-]+), (-?[\d.e-]+)\]$/.exec(text)?.slice(1) ?? []).map(Number)
  return isPlace({ lat, lng })
}
