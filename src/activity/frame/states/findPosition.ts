import { Geolocation } from '@capacitor/geolocation'
import { limitToGranted } from '@/core/device/limitToGranted'
import type { LatLng } from '@/core/geo/LatLng'
import { TimeMs } from '@/core/time/TimeMs'
import { delay } from '@/core/time/timeout'
import type { CurrentLocation, DevicePosition } from '@/location/position/CurrentLocationContext'

const LIMIT_MS = 5 * TimeMs.SECOND

type Found = Pick<DevicePosition, 'coords'>

/** Watches for the first position, until `stop` is called. Errors are ignored, as a later report may still succeed. */
function watch() {
  let id!: Promise<string | undefined>
  const found = new Promise<Found>((resolve) => {
    id = limitToGranted({ enableHighAccuracy: true, timeout: LIMIT_MS })
      .then((options = {}) => Geolocation.watchPosition(options, (position) => position && resolve(position)))
      .catch(() => undefined)
  })
  const stop = async () => {
    const begun = await id
    if (begun) await Geolocation.clearWatch({ id: begun })
  }
  return { found, stop }
}

/** The device's position, by a single request or by watching, whichever is faster. Undefined after five seconds. */
export async function findPosition(
  getCurrentPosition: CurrentLocation['getCurrentPosition'],
): Promise<LatLng | undefined> {
  const watched = watch()
  const asked = getCurrentPosition({ maximumAge: LIMIT_MS }).then((position) => position ?? watched.found)
  const position = await Promise.race([watched.found, asked, delay(LIMIT_MS)])
  void watched.stop()
  if (position) return { lat: position.coords.latitude, lng: position.coords.longitude }
}
