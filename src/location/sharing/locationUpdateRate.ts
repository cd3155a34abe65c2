import { TimeMs } from '@/core/time/TimeMs'
import { UserLocationStore } from './UserLocationStore'

const LOCATION_SHARE_ACCELERATION_MS = TimeMs.HOUR

/** Remembers that somebody may be following the person for the next hour, even if the app restarts. */
export function increaseLocationUpdateRate(): void {
  UserLocationStore.set('locationShareExpiresAt', Date.now() + LOCATION_SHARE_ACCELERATION_MS)
}

/** Call it when nobody follows the person any more. */
export function resetLocationUpdateRate(): void {
  UserLocationStore.set('locationShareExpiresAt', 0)
}
