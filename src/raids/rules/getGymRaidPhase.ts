import { getBackendNow } from '@/core/time/getBackendNow'
import { parseTimestampMs } from '@/core/time/parseTimestampMs'

export type GymRaidPhase = 'gym' | 'raid-start' | 'raid-egg' | 'raid-boss' | 'raid-end'

export interface RaidTimes {
  readonly startTime?: string | null
  readonly hatchTime?: string | null
  readonly endTime?: string | null
}

/** Null stands for a time long past. Anything unreadable is no time at all. */
const parseTime = (time: string | null | undefined): number =>
  time === null ? 0 : parseTimestampMs(time ?? '')

/** The phase of a gym's raid, by default at the backend's present time: none, announced, an egg, its boss, or over. */
export function getGymRaidPhase(raid: RaidTimes | null | undefined, now = getBackendNow()): GymRaidPhase {
  if (!raid) return 'gym'
  if (parseTime(raid.startTime) >= now) return 'raid-start'
  if (parseTime(raid.hatchTime) >= now) return 'raid-egg'
  const end = parseTime(raid.endTime)
  if (end >= now) return 'raid-boss'
  return end < now ? 'raid-end' : 'gym'
}
