const MINUTE_MS = 60_000

const toIso = (time: number) => new Date(time).toISOString()

/** When something that happens again and again began last, or begins next while it has just ended. */
const latestStart = (everyMinutes: number, share: number, now: number) => {
  const every = everyMinutes * MINUTE_MS
  const offset = share * every
  return Math.floor((now - offset) / every) * every + offset
}

/** What a gym's raid is now. It comes again every two hours: soon, an egg, a boss, over, none. */
export function getRaidTimes(share: number, now = Date.now()) {
  const announced = latestStart(120, share, now)
  const [start, hatch, end] = [5, 20, 65].map((minutes) => announced + minutes * MINUTE_MS)
  // Games tell of an ended raid a little longer.
  if (now > end! + MINUTE_MS / 2) return null
  return {
    startTime: toIso(start!),
    hatchTime: toIso(hatch!),
    endTime: toIso(end!),
    hasHatched: now >= hatch!,
  }
}

/** An hour and a half of every day, at times that differ: some are on now, others later today. */
export function getMeetupTimes(share: number, now = Date.now()) {
  const start = latestStart(6 * 60, share, now)
  const isOver = now > start + 90 * MINUTE_MS
  const next = start + (isOver ? 6 * 60 * MINUTE_MS : 0)
  return { eventTime: toIso(next), eventEndTime: toIso(next + 90 * MINUTE_MS) }
}

export const minutesFromNow = (minutes: number): string => toIso(Date.now() + minutes * MINUTE_MS)

export const hoursOfToday = (hours: number): string => toIso(new Date().setHours(hours, 0, 0, 0))
