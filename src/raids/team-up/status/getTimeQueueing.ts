import { TimeMs } from '@/core/time/TimeMs'
import { toDeviceTime } from '@/core/time/toDeviceTime'

/** For how many seconds somebody has been looking for others. Null for whoever does not. */
export const getTimeQueueing = (queueingSince: string | null | undefined): number | null =>
  queueingSince ? (Date.now() - toDeviceTime(queueingSince)) / TimeMs.SECOND : null
