import { parseTimestampMs } from './parseTimestampMs'

/** When the next of these times will have passed, in epoch milliseconds. Undefined when all have. */
export function findNextMoment(
  times: readonly (string | null | undefined)[],
  now: number,
): number | undefined {
  const next = times.reduce((next, time) => {
    const moment = time ? parseTimestampMs(time) + 1 : 0
    return moment > now && moment < next ? moment : next
  }, Infinity)
  return Number.isFinite(next) ? next : undefined
}
