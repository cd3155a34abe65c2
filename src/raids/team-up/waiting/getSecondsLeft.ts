import { clamp } from 'es-toolkit'
import { TimeMs } from '@/core/time/TimeMs'
import { ANSWER_WINDOW_MS } from './getAnswerDeadline'

/** Whole seconds until the person can no longer answer. Never more than there are at first, whatever the device's clock says. */
export const getSecondsLeft = (deadline: number): number =>
  Math.floor(clamp(deadline - Date.now(), 0, ANSWER_WINDOW_MS) / TimeMs.SECOND)
