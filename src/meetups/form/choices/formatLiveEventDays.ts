import { formatDateTime } from '@/core/time/formatDateTime'
import { parseTimestamp } from '@/core/time/parseTimestamp'

export interface LiveEventDays {
  readonly startTimestamp?: string | null
  readonly endTimestamp?: string | null
  readonly localStartTime?: string | null
  readonly localEndTime?: string | null
}

/** "June 30, 2026 - July 01, 2026", or a single day if it starts and ends on the same one. */
export function formatLiveEventDays(liveEvent: LiveEventDays): string {
  const [start, end] = liveEvent.localStartTime
    ? [liveEvent.localStartTime, liveEvent.localEndTime]
    : [liveEvent.startTimestamp, liveEvent.endTimestamp]
  const days = [start, end].flatMap((time) => (time ? formatDateTime(parseTimestamp(time), 'longDate') : []))
  return [...new Set(days)].join(' - ')
}
