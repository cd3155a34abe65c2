import { getDistanceKm } from '@/core/geo/distance'
import type { Location } from '@/core/geo/LatLng'
import { getBackendNow } from '@/core/time/getBackendNow'
import { parseTimestampMs } from '@/core/time/parseTimestampMs'
import { TimeMs } from '@/core/time/TimeMs'
import { MAX_HOST_RAID_DISTANCE_KM } from './raidDistances'
import { getRaidTierIconCount, isLocalOnlyRaid } from './raidLevels'

/** Few players need help with an easier one. */
const MIN_HOST_RAID_LEVEL = 3

/** The others need this long to get together. */
const MIN_MINUTES_LEFT_TO_HOST = 5

interface Gym {
  readonly isEventGym?: boolean | null
  readonly location?: Location | null
  readonly raid?: {
    readonly bossName?: string | null
    readonly rating?: number | null
    readonly endTime?: string | null
  } | null
}

/** Whether somebody at `place` can invite others to the raid of a gym. */
export function canHostRaid({ isEventGym, location, raid }: Gym, place: Location): boolean {
  if (isEventGym || !raid?.bossName || !raid.endTime || isLocalOnlyRaid(raid.rating)) return false
  return (
    getRaidTierIconCount(raid.rating) >= MIN_HOST_RAID_LEVEL &&
    getBackendNow() <= parseTimestampMs(raid.endTime) - MIN_MINUTES_LEFT_TO_HOST * TimeMs.MINUTE &&
    getDistanceKm(location ?? {}, place) <= MAX_HOST_RAID_DISTANCE_KM
  )
}
