import { dateTime } from '../i18n/dateTime'

/**
 * Reads what the backend sends as a time: an ISO date, or epoch milliseconds as text. Those would pass for dates too,
 * of years before 1970, and for ones of our own time from 2032 on. NaN when it is neither.
 */
export function parseTimestampMs(timestamp: string | number): number {
  const text = String(timestamp)
  const milliseconds = /^\d{13}$/.test(text) ? Number(text) : dateTime(timestamp).valueOf()
  return milliseconds >= 0 ? milliseconds : Number.parseFloat(text)
}
