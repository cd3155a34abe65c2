import type { PositionOptions } from '@capacitor/geolocation'
import { isStandalone } from '../platform/platform'
import { EmbeddableGeolocation } from './EmbeddableGeolocation'

/**
 * What the phone can be asked without a question to the person, and a rejection where that is nothing. At each request,
 * Android asks them for all that is missing: the permission, a more precise one, and that the location is switched on.
 */
export async function keepToAllowed(options?: PositionOptions): Promise<PositionOptions | undefined> {
  if (!isStandalone) return options
  const { location, coarseLocation } = await EmbeddableGeolocation.checkPermissions()
  if (coarseLocation !== 'granted') throw new Error('The person has not allowed it')
  return location === 'granted' ? options : { ...options, enableHighAccuracy: false }
}
