import { TimeMs } from '@/core/time/TimeMs'
import { toDeviceTime } from '@/core/time/toDeviceTime'

/** How many seconds somebody has been looking for others. Null if they aren't. */
export const getTimeQueueing = (queueingSince: string | null | undefined): number | null =>
  queueingSince ? (Date.now() - toDeviceTime(queueingSince)) / TimeMs.SECOND : null
