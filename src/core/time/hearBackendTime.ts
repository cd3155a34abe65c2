import { TimeMs } from './TimeMs'

/** A clock that differs by less counts as right: a response tells only the second, and has been on its way. */
const TOLERANCE_MS = 30 * TimeMs.SECOND

/** By how much the clock of this device is fast. */
export const deviceClock = { aheadMs: 0 }

/** `date` is the header of that name, in which each response of the backend says what time it is. */
export function hearBackendTime(date: string | null): void {
  const differenceMs = Date.now() - Date.parse(date ?? '')
  if (Number.isNaN(differenceMs)) return
  deviceClock.aheadMs = Math.abs(differenceMs) > TOLERANCE_MS ? differenceMs : 0
}
