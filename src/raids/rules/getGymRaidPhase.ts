import { getBackendNow } from '@/core/time/getBackendNow'

export type GymRaidPhase = 'gym' | 'raid-start' | 'raid-egg' | 'raid-boss' | 'raid-end'

export interface RaidTimes {
  readonly startTime?: string | null
  readonly hatchTime?: string | null
  readonly endTime?: string | null
}

/** An unknown time counts as long past. */
const isToCome = (time: string | null | undefined, now: number) => Date.parse(time ?? '') >= now

/** What there is to see of a gym's raid, now by the backend's clock: nothing, its announcement, an egg, its boss, or that it is over. */
export function getGymRaidPhase(raid: RaidTimes | null | undefined, now = getBackendNow()): GymRaidPhase {
  if (!raid) return 'gym'
  if (isToCome(raid.startTime, now)) return 'raid-start'
  if (isToCome(raid.hatchTime, now)) return 'raid-egg'
  if (isToCome(raid.endTime, now)) return 'raid-boss'
  return 'raid-end'
}
