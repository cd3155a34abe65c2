import { TimeMs } from './TimeMs'

/** A clock that is off by less than this counts as right: responses only give seconds, and take time to arrive. */
const TOLERANCE_MS = 30 * TimeMs.SECOND

/** How far ahead this device's clock is. */
export const deviceClock = { aheadMs: 0 }

/**
 * `date` is the "Date" header, in which each response of the backend gives its time. Call this only once the body shows
 * that the backend has answered: the clocks of other people's routers are often wrong.
 */
export function hearBackendTime(date: string | null): void {
  const differenceMs = Date.now() - Date.parse(date ?? '')
  if (Number.isNaN(differenceMs)) return
  deviceClock.aheadMs = Math.abs(differenceMs) > TOLERANCE_MS ? differenceMs : 0
}
