import { TimeMs } from '@/core/time/TimeMs'

/** How long people have to wait between two messages in a text channel with slow mode. */
export const SLOW_MODE_MS = 5 * TimeMs.SECOND
