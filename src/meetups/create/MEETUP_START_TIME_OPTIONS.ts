import type { TextKey } from '@/core/i18n/TextKey'
import { TimeMs } from '@/core/time/TimeMs'

/** What people answer when they are asked for the start: a text, and how far from now that is. */
export const MEETUP_START_TIME_OPTIONS: readonly { label: TextKey; offsetMs?: number }[] = [
  { label: 'IN_30_MINUTES', offsetMs: 30 * TimeMs.MINUTE },
  { label: 'IN_1_HOUR', offsetMs: TimeMs.HOUR },
  { label: 'IN_3_HOURS', offsetMs: 3 * TimeMs.HOUR },
  { label: 'TOMORROW', offsetMs: TimeMs.DAY },
  { label: 'NEXT_WEEK', offsetMs: 7 * TimeMs.DAY },
  { label: 'CUSTOM' },
]
