import { dateTime } from '../i18n/dateTime'

/**
 * Reads a time from the backend: an ISO date, or epoch milliseconds as text. The date library would take 13 digits for
 * a date, too, whose year is the first four. NaN when it is neither.
 */
export function parseTimestampMs(timestamp: string | number): number {
  const text = String(timestamp)
  const milliseconds = /^\d{13}$/.test(text) ? Number(text) : dateTime(timestamp).valueOf()
  return milliseconds >= 0 ? milliseconds : Number.parseFloat(text)
}
