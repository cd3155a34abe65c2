import { MAP_DEFAULT_CENTER } from '../geo/mapDefaults'
import { BaseStorage } from './BaseStorage'

interface LocationRecord {
  location: { timestamp: number; coords: { latitude: number; longitude: number } }
}

const createDefault = (): LocationRecord['location'] => ({
  timestamp: Date.now(),
  coords: { latitude: MAP_DEFAULT_CENTER.lat, longitude: MAP_DEFAULT_CENTER.lng },
})

class LocationStorage extends BaseStorage<LocationRecord> {
  getLocation = () => this.get('location')
  /** Whoever uses the app next must not learn where the last person was. */
  forget = () => void this.set('location', createDefault())

  /** Removes the old position first: `set` alone would merge the new one into it. Subscribers hear of both steps. */
  override set<Key extends keyof LocationRecord>(key: Key, value: LocationRecord[Key] | undefined) {
    this.remove(key)
    return super.set(key, value)
  }
}

/** The last position that the device gave. */
export const LocationStore = new LocationStorage('LocationStore', { location: createDefault() })
