import { clamp } from 'es-toolkit'
import { TimeMs } from './TimeMs'

/**
 * A clock that is off by less than this counts as right, since responses only give seconds. Many phones are ten or
 * twenty seconds off, which matters for an offer that lasts a minute.
 */
const TOLERANCE_MS = 3 * TimeMs.SECOND

/** How far ahead this device's clock is. */
export const deviceClock = { aheadMs: 0 }

/** The same, even if it is too little to count. All that has been heard agrees on it, so it stays the same. */
let estimateMs = 0

/**
 * `date` is the "Date" header, in which each response of the backend gives its time. Call this only once the body shows
 * that the backend has answered: the clocks of other people's routers are often wrong. `askedAt` is when the request was
 * sent, by this device's clock. The phone may have slept since, which doesn't make its clock wrong.
 */
export function hearBackendTime(date: string | null, askedAt = Date.now()): void {
  const time = Date.parse(date ?? '')
  if (Number.isNaN(time)) return
  // The header leaves out the fraction of the second.
  estimateMs = clamp(estimateMs, askedAt - time - TimeMs.SECOND, Date.now() - time)
  deviceClock.aheadMs = Math.abs(estimateMs) > TOLERANCE_MS ? estimateMs : 0
}
