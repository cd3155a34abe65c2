import type { EventRendererEditEventForm_event$data } from '@/__generated__/EventRendererEditEventForm_event.graphql'
import { getCurrentBattleWindow } from '@/raids/rules/getCurrentBattleWindow'
import type { MaxBattleHours } from '../form/times/checkTimes'

/** The battle hours at the meetup's place. A battle without hours is open as long as its power spot exists. */
export function getMaxBattleHours({
  poiEventMapObject,
}: Pick<EventRendererEditEventForm_event$data, 'poiEventMapObject'>): MaxBattleHours | undefined {
  const powerspot = poiEventMapObject?.mrlPowerspot
  if (!powerspot) return
  const { activeTime, inactiveTime, maxBattle, battleOpenHour, battleClosedHour } = powerspot
  const hours = getCurrentBattleWindow(
    activeTime,
    inactiveTime,
    maxBattle?.openTime,
    battleOpenHour ?? 0,
    battleClosedHour ?? 0,
  )
  return {
    activeTime,
    inactiveTime,
    battleOpenTime: hours?.start.toISOString() ?? activeTime,
    battleClosedTime: hours?.end.toISOString() ?? inactiveTime,
  }
}
