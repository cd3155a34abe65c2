import { dateTime } from '@/core/i18n/dateTime'
import { getBackendNow } from '@/core/time/getBackendNow'
import { atMinuteOfDay } from './atMinuteOfDay'

const LEVELS: Record<string, number> = {
  PLINTH_BATTLE_LEVEL_1: 1,
  PLINTH_BATTLE_LEVEL_2: 2,
  PLINTH_BATTLE_LEVEL_3: 3,
  PLINTH_BATTLE_LEVEL_4: 4,
  PLINTH_BATTLE_LEVEL_5: 5,
  PLINTH_BATTLE_LEVEL_6: 6,
  PLINTH_DOUGH_BATTLE_LEVEL_1: 6,
}

type Rating = string | null | undefined

/** 1 to 6, or 0 for an unknown level. */
export const getMaxBattleLevel = (rating: Rating): number => LEVELS[rating ?? ''] ?? 0

/** Whether the boss has its gigantic form. */
export const isThvBattle = (rating: Rating): boolean => rating === 'PLINTH_DOUGH_BATTLE_LEVEL_1'

interface Powerspot<Battle> {
  readonly maxBattle?: Battle | null
  readonly overrideMaxBattle?: (Battle & { readonly openTime?: string | null }) | null
  /** Minutes after the start of the day. */
  readonly overrideBattleStartMinutes?: number | null
  readonly overrideBattleEndMinutes?: number | null
}

/** Whether it is now between two times of a day, in minutes after its start. The second may be on the next day. */
export function isWithinDailyBattleWindow(
  day: string | null | undefined,
  openMinute: number | null | undefined,
  closeMinute: number | null | undefined,
): boolean {
  if (!day || typeof openMinute !== 'number' || typeof closeMinute !== 'number') return false
  const first = dateTime(day)
  const end = atMinuteOfDay(first.add(openMinute < closeMinute ? 0 : 1, 'day'), closeMinute)
  const now = getBackendNow()
  return atMinuteOfDay(first, openMinute).valueOf() <= now && now <= end.valueOf()
}

/** The battle that counts now at a power spot: at its own hours, a special one takes the place of the usual one. */
export function getEffectiveMaxBattle<Battle>(powerspot: Powerspot<Battle>): Battle | null {
  const { maxBattle, overrideMaxBattle, overrideBattleStartMinutes, overrideBattleEndMinutes } = powerspot
  const isSpecial = isWithinDailyBattleWindow(
    overrideMaxBattle?.openTime,
    overrideBattleStartMinutes,
    overrideBattleEndMinutes,
  )
  return (isSpecial && overrideMaxBattle) || maxBattle || null
}
