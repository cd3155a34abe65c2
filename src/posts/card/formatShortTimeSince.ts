import type { TFunction } from 'i18next'
import { splitTimeSince } from '@/core/time/splitTimeSince'

/** How long ago something was, such as "5m". */
export function formatShortTimeSince(time: string | number, t: TFunction): string {
  const { unit, count } = splitTimeSince(time)
  return `${count}${t(`TIME_${unit.toUpperCase()}_SHORT`, { count })}`
}
