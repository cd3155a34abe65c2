import type { PositionOptions } from '@capacitor/geolocation'
import { isStandalone } from '../platform/platform'
import { EmbeddableGeolocation } from './EmbeddableGeolocation'

/**
 * Limits a position request to what the person has already allowed, and rejects if that is nothing. Otherwise, each
 * request on Android would ask them for whatever is missing: the permission, a more precise one, and to switch the
 * location on.
 */
export async function limitToGranted(options?: PositionOptions): Promise<PositionOptions | undefined> {
  if (!isStandalone) return options
  const { location, coarseLocation } = await EmbeddableGeolocation.checkPermissions()
  if (coarseLocation !== 'granted') throw new Error('The person has not allowed it')
  return location === 'granted' ? options : { ...options, enableHighAccuracy: false }
}
