import { TimeMs } from '@/core/time/TimeMs'
import { UserLocationStore } from './UserLocationStore'

const LOCATION_SHARE_ACCELERATION_MS = TimeMs.HOUR

/** For an hour from now, somebody may be following the person. It outlives a restart of the app. */
export function increaseLocationUpdateRate(): void {
  UserLocationStore.set('locationShareExpiresAt', Date.now() + LOCATION_SHARE_ACCELERATION_MS)
}

/** Nobody follows the person any more. */
export function resetLocationUpdateRate(): void {
  UserLocationStore.set('locationShareExpiresAt', 0)
}
