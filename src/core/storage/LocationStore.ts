import { MAP_DEFAULT_CENTER } from '../geo/mapDefaults'
import { BaseStorage } from './BaseStorage'

interface LocationRecord {
  location: { timestamp: number; coords: { latitude: number; longitude: number } }
}

class LocationStorage extends BaseStorage<LocationRecord> {
  getLocation = () => this.get('location')

  /** Removes the old position first: `set` alone would merge the new one into it. Subscribers hear of both steps. */
  override set<Key extends keyof LocationRecord>(key: Key, value: LocationRecord[Key] | undefined) {
    this.remove(key)
    return super.set(key, value)
  }
}

/** The last position that the device gave. */
export const LocationStore = new LocationStorage('LocationStore', {
  location: {
    timestamp: Date.now(),
    coords: { latitude: MAP_DEFAULT_CENTER.lat, longitude: MAP_DEFAULT_CENTER.lng },
  },
})
