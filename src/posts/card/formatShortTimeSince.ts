import type { Translate } from '@/core/i18n/useTranslation'
import { splitTimeSince, type TimeUnit } from '@/core/time/splitTimeSince'

/** How long ago something was, such as "5m". Empty when the time can't be read. */
export function formatShortTimeSince(time: string | number, t: Translate): string {
  const { unit, count } = splitTimeSince(time)
  if (Number.isNaN(count)) return ''
  return t(`TIME_${unit.toUpperCase() as Uppercase<TimeUnit>}_SHORT`, { count, value: count })
}
