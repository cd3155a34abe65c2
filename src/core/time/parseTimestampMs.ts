import { dateTime } from '../i18n/dateTime'

/** Reads a time from the backend: an ISO date, or epoch milliseconds as a number or text. NaN if it is neither. */
export function parseTimestampMs(timestamp: string | number): number {
  const milliseconds = dateTime(timestamp).valueOf()
  return milliseconds >= 0 ? milliseconds : Number.parseFloat(String(timestamp))
}
