import { clamp } from 'es-toolkit'
import { TimeMs } from './TimeMs'

/** How far ahead this device's clock is. Only changes when a response contradicts it. */
export const deviceClock = { aheadMs: 0 }

/**
 * `date` is the "Date" header, in which each response of the backend gives its time. Call this only once the body shows
 * that the backend has answered: the clocks of other people's routers are often wrong. `askedAt` is when the request was
 * sent, by this device's clock. The phone may have slept since, which doesn't make its clock wrong.
 */
export function hearBackendTime(date: string | null, askedAt = Date.now()): void {
  const time = Date.parse(date ?? '')
  if (Number.isNaN(time)) return
  // The header leaves out the fraction of the second.
  deviceClock.aheadMs = clamp(deviceClock.aheadMs, askedAt - time - TimeMs.SECOND, Date.now() - time)
}
