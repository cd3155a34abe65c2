import { LRUCache } from 'lru-cache'
import type { Environment } from 'relay-runtime'
import type { LatLng } from '@/core/geo/LatLng'
import { TimeMs } from '@/core/time/TimeMs'
import { fetchLocationName } from './fetchLocationName'
import { fetchNativePlaceName } from './fetchNativePlaceName'
import { formatPlaceName } from './formatPlaceName'

const names = new LRUCache<string, string>({ max: 500, ttl: 5 * TimeMs.MINUTE })

/**
 * A short name such as "Haarlem, North Holland", from the phone itself if it knows one. Empty if there is none. Rejects
 * if the phone's own look-up fails.
 */
export async function fetchLocationDisplayName(environment: Environment, place: LatLng): Promise<string> {
  const key = `${place.lat}:${place.lng}`
  const known = names.get(key)
  if (known) return known
  const name =
    (await fetchNativePlaceName(place)) ||
    formatPlaceName((await fetchLocationName(environment, place)) ?? {})
  if (name) names.set(key, name)
  return name
}
