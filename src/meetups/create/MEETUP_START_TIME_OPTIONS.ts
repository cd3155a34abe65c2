import type { TextKey } from '@/core/i18n/TextKey'
import { TimeMs } from '@/core/time/TimeMs'

/** The choices for the start, by how far from now it is. "CUSTOM" leaves the time to the form. */
export const MEETUP_START_TIME_OPTIONS: readonly { label: TextKey; offsetMs?: number }[] = [
  { label: 'IN_30_MINUTES', offsetMs: 30 * TimeMs.MINUTE },
  { label: 'IN_1_HOUR', offsetMs: TimeMs.HOUR },
  { label: 'IN_3_HOURS', offsetMs: 3 * TimeMs.HOUR },
  { label: 'TOMORROW', offsetMs: TimeMs.DAY },
  { label: 'NEXT_WEEK', offsetMs: 7 * TimeMs.DAY },
  { label: 'CUSTOM' },
]
