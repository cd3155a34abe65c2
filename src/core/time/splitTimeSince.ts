import { TimeMs } from './TimeMs'
import { toDeviceTime } from './toDeviceTime'

const YEAR_MS = 365.25 * TimeMs.DAY

/** The largest first. */
const UNITS = [
  ['year', YEAR_MS],
  ['month', YEAR_MS / 12],
  ['week', TimeMs.WEEK],
  ['day', TimeMs.DAY],
  ['hour', TimeMs.HOUR],
  ['minute', TimeMs.MINUTE],
  ['second', TimeMs.SECOND],
] as const

export type TimeUnit = (typeof UNITS)[number][0]

/**
 * How long ago one of the backend's times was, in the largest unit that is full. A time in the future counts as now.
 * The count is NaN if the time can't be read.
 */
export function splitTimeSince(time: string | number): { unit: TimeUnit; count: number } {
  const elapsed = Math.max(Date.now() - toDeviceTime(time), 0)
  const [unit, length] = UNITS.find(([, length]) => elapsed >= length) ?? UNITS.at(-1)!
  return { unit, count: Math.floor(elapsed / length) }
}
