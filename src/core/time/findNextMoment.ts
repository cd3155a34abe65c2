/** The first millisecond from now on that one of the times lies behind. */
export function findNextMoment(
  times: readonly (string | null | undefined)[],
  now: number,
): number | undefined {
  const next = times.reduce((next, time) => {
    const moment = time ? Date.parse(time) + 1 : 0
    return moment > now && moment < next ? moment : next
  }, Infinity)
  return Number.isFinite(next) ? next : undefined
}
