import type { PermissionStatus } from '@capacitor/geolocation'
import { routeThroughPluginInterop as route } from '../host/routeThroughPluginInterop'
import { TimeMs } from '../time/TimeMs'

interface Found {
  coords: { latitude: number; longitude: number; accuracy: number }
}

/** Whoever asks later than this wants to know where the device is by then. */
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

/** Locates the device before anybody asks where it is. Undefined unless the person already allows that. */
export function findEarlyPosition(): Promise<Found | undefined> {
  const position = find().catch(() => undefined)
  early = { position, askedAt: Date.now() }
  return position
}

/** The early position, for the first caller. Marked as new, or the list would locate the device again. */
export async function takeEarlyPosition(): Promise<(Found & { timestamp: number }) | undefined> {
  const taken = early
  early = undefined
  const isRecent = taken && Date.now() - taken.askedAt < MAX_AGE_MS
  const found = isRecent && (await taken.position)
  return found ? { coords: found.coords, timestamp: Date.now() } : undefined
}
