import { getBattleWindows } from './getBattleWindows'

type Time = string | null | undefined

/** Whether a time span does not fit into the battle's hours on any day. */
export const isOutsideBattleWindows = (
  start: string,
  end: string,
  windowStart: Time,
  windowEnd: Time,
  until: Time,
): boolean =>
  !getBattleWindows(windowStart, windowEnd, until).some(
    ({ opens, closes }) => opens.isSameOrBefore(start) && closes.isSameOrAfter(end),
  )
