import i18next from 'i18next'
import { dateTime } from '@/core/i18n/dateTime'

/** "today", "yesterday" or "2+ days ago". A date in the future, from a device with a wrong clock, counts as today. */
export function formatRelativeDay(timestamp: number, language = i18next.language): string {
  const days = Math.max(0, dateTime().startOf('day').diff(dateTime(timestamp).startOf('day'), 'day'))
  if (days < 2) return new Intl.RelativeTimeFormat(language, { numeric: 'auto' }).format(-days, 'day')
  const text = new Intl.RelativeTimeFormat(language).format(-days, 'day')
  return text.replace(/\d(.*\d)?/, '2+')
}
