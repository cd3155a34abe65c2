import type { PermissionStatus } from '@capacitor/geolocation'
import { routeThroughPluginInterop as route } from '../host/routeThroughPluginInterop'
import { TimeMs } from '../time/TimeMs'

interface Found {
  coords: { latitude: number; longitude: number }
}

/** Whoever asks later wants to know where the device is now. */
const MAX_AGE_MS = 15 * TimeMs.SECOND

// In a browser these do without the plugin, whose code has not loaded yet.
const checkPermissions = route('Geolocation.checkPermissions', async () => {
  const { state } = await navigator.permissions.query({ name: 'geolocation' })
  return { location: state } as PermissionStatus
})
const getCurrentPosition = route(
  'Geolocation.getCurrentPosition',
  () =>
    new Promise<Found>((resolve, reject) =>
      navigator.geolocation.getCurrentPosition(resolve, reject, { timeout: MAX_AGE_MS }),
    ),
)

const find = async () =>
  (await checkPermissions()).location === 'granted' ? await getCurrentPosition() : undefined

let early: { position: Promise<Found | undefined>; askedAt: number } | undefined

/** Finds the device before anybody asks where it is. Undefined unless the person has allowed that before. */
export function findEarlyPosition(): Promise<Found | undefined> {
  const position = find().catch(() => undefined)
  early = { position, askedAt: Date.now() }
  return position
}

/** The early position, for the first who asks. It counts as new, or the list would look for the device once more. */
export async function takeEarlyPosition(): Promise<(Found & { timestamp: number }) | undefined> {
  const taken = early
  early = undefined
  const isRecent = taken && Date.now() - taken.askedAt < MAX_AGE_MS
  const found = isRecent && (await taken.position)
  return found ? { coords: found.coords, timestamp: Date.now() } : undefined
}
