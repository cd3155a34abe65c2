import { splitTimeSince } from './splitTimeSince'

/** Such as "5 minutes ago", or "vor 5 Minuten" in German. Empty when the time can't be read. */
export function formatTimeAgo(time: string | number, language: string): string {
  const { unit, count } = splitTimeSince(time)
  return Number.isNaN(count) ? '' : new Intl.RelativeTimeFormat([language, 'en']).format(-count, unit)
}
