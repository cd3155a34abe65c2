const MINUTE_MS = 60_000

const toIso = (time: number) => new Date(time).toISOString()

export const minutesFromNow = (minutes: number): string => toIso(Date.now() + minutes * MINUTE_MS)

/** Midnight of today, or of a day to come. */
export const startOfDay = (daysFromNow = 0): string => {
  const now = new Date()
  return toIso(new Date(now.getFullYear(), now.getMonth(), now.getDate() + daysFromNow).getTime())
}

/**
 * The latest start of something that repeats. `share`, a part of the cycle, shifts it so that neighbours don't start
 * together.
 */
const latestStart = (everyMinutes: number, share: number) => {
  const every = everyMinutes * MINUTE_MS
  const offset = share * every
  return Math.floor((Date.now() - offset) / every) * every + offset
}

interface Raid {
  startTime: string
  hatchTime: string
  endTime: string
  hasHatched: boolean
}

/** A gym's raid. A new one comes every two hours: it is announced, then it is an egg, a boss, just over, and gone. */
export function getRaid(share: number): Raid | null {
  const known = latestStart(120, share)
  const [start, hatch, end, gone] = [10, 25, 70, 76].map((minutes) => known + minutes * MINUTE_MS)
  if (Date.now() >= gone!) return null
  return {
    startTime: toIso(start!),
    hatchTime: toIso(hatch!),
    endTime: toIso(end!),
    hasHatched: Date.now() >= hatch!,
  }
}

/** The times of something that repeats: of the present one, or else of the next one. */
export function getNextTimes(
  everyMinutes: number,
  lastsMinutes: number,
  share: number,
): { start: string; end: string } {
  const latest = latestStart(everyMinutes, share)
  const isOver = Date.now() >= latest + lastsMinutes * MINUTE_MS
  const start = latest + (isOver ? everyMinutes * MINUTE_MS : 0)
  return { start: toIso(start), end: toIso(start + lastsMinutes * MINUTE_MS) }
}
