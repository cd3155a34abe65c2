import { parseTimestamp } from '@/core/time/parseTimestamp'

const DAY = 'MMMM DD, YYYY'

export interface LiveEventDays {
  readonly startTimestamp?: string | null
  readonly endTimestamp?: string | null
  readonly localStartTime?: string | null
  readonly localEndTime?: string | null
}

/** "June 30, 2026 - July 01, 2026", or the one day on which it all happens. */
export function formatLiveEventDays(liveEvent: LiveEventDays): string {
  const [start, end] = liveEvent.localStartTime
    ? [liveEvent.localStartTime, liveEvent.localEndTime]
    : [liveEvent.startTimestamp, liveEvent.endTimestamp]
  const days = [start, end].flatMap((time) => (time ? parseTimestamp(time).format(DAY) : []))
  return [...new Set(days)].join(' - ')
}
