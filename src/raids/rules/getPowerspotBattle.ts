import { graphql } from 'react-relay'
import { dateTime } from '@/core/i18n/dateTime'
import { getBackendNow } from '@/core/time/getBackendNow'
import { toDeviceTime } from '@/core/time/toDeviceTime'
import { atMinuteOfDay } from './atMinuteOfDay'
import { getCurrentBattleWindow } from './getCurrentBattleWindow'
import { getEffectiveMaxBattle } from './maxBattles'

// To use `getPowerspotBattle`, spread this fragment with `@relay(mask: false)`.
void graphql`
  fragment getPowerspotBattle_powerspot on MRLPowerspot {
    activeTime
    inactiveTime
    battleOpenHour
    battleClosedHour
    overrideBattleStartMinutes
    overrideBattleEndMinutes
    overrideMaxBattle {
      openTime
      rating
      bossName
      bossImageUrl
    }
    maxBattle {
      openTime
      rating
      bossName
      bossImageUrl
    }
  }
`

type Minute = number | null | undefined
type Time = string | null | undefined

interface Powerspot<Battle> {
  readonly activeTime?: Time
  readonly inactiveTime?: Time
  /** All four times are minutes after the start of the day. */
  readonly battleOpenHour?: Minute
  readonly battleClosedHour?: Minute
  readonly overrideBattleStartMinutes?: Minute
  readonly overrideBattleEndMinutes?: Minute
  readonly maxBattle?: Battle | null
  readonly overrideMaxBattle?: Battle | null
}

/** The next time that the clock shows one of these minutes of the day, in epoch milliseconds. */
function findNext(minutes: Minute[]): number | undefined {
  const now = dateTime(getBackendNow())
  const times = minutes
    .filter((minute) => typeof minute === 'number')
    .flatMap((minute) => [0, 1].map((day) => atMinuteOfDay(now.add(day, 'day'), minute)))
    .filter((time) => time.isAfter(now))
  return times.length ? Math.min(...times.map((time) => time.valueOf())) : undefined
}

/** The battle at a power spot now, and its hours, which repeat each day. */
export function getPowerspotBattle<Battle extends { readonly openTime?: Time }>(spot: Powerspot<Battle>) {
  const battle = getEffectiveMaxBattle(spot)
  const { activeTime, inactiveTime, battleOpenHour, battleClosedHour } = spot
  const hours = getCurrentBattleWindow(
    activeTime,
    inactiveTime,
    battle?.openTime,
    battleOpenHour ?? 0,
    battleClosedHour ?? 0,
  )
  const now = dateTime(getBackendNow())
  const { overrideBattleStartMinutes, overrideBattleEndMinutes } = spot
  const nextChange = findNext([
    battleOpenHour ?? 0,
    battleClosedHour ?? 0,
    overrideBattleStartMinutes,
    overrideBattleEndMinutes,
  ])
  return {
    battle,
    hours,
    isOpen: Boolean(hours && !now.isBefore(hours.start) && now.isBefore(hours.end)),
    /** When the battle or its hours may change next, by this device's clock: 1 ms late, as a special battle includes its last moment. */
    changesAt: (battle || spot.overrideMaxBattle) && nextChange ? toDeviceTime(nextChange + 1) : undefined,
  }
}
