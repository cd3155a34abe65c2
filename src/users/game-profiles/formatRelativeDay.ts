import { dateTime } from '@/core/i18n/dateTime'
import { i18n } from '@/core/i18n/i18n'

/** "today", "yesterday" or "2+ days ago". A date in the future, from a device with a wrong clock, counts as today. */
export function formatRelativeDay(timestamp: number, language = i18n.language): string {
  const days = Math.max(0, dateTime().startOf('day').diff(dateTime(timestamp).startOf('day'), 'day'))
  if (days < 2) return new Intl.RelativeTimeFormat(language, { numeric: 'auto' }).format(-days, 'day')
  const text = new Intl.RelativeTimeFormat(language).format(-days, 'day')
  return text.replace(/\d(.*\d)?/, '2+')
}
