import { TimeMs } from '@/core/time/TimeMs'
import { toDeviceTime } from '@/core/time/toDeviceTime'

/** When a meetup begins and ends, as the backend gives it. Some have no end. */
export interface MeetupTimes {
  readonly eventTime: string | number
  readonly eventEndTime?: string | number | null
}

/** How long before the start people can check in. */
export const MEETUP_ARRIVAL_MS = 15 * TimeMs.MINUTE

/** How long after the start people can check in if the meetup has no end. */
export const CHECK_IN_WITHOUT_END_MS = TimeMs.HOUR

const startOf = ({ eventTime }: MeetupTimes) => toDeviceTime(eventTime)
const endOf = ({ eventEndTime }: MeetupTimes) => (eventEndTime ? toDeviceTime(eventEndTime) : null)

export const hasMeetupStarted = (times: MeetupTimes, now = Date.now()): boolean => now >= startOf(times)

/** A meetup without an end is over as soon as it starts. */
export const isMeetupOver = (times: MeetupTimes, now = Date.now()): boolean =>
  now >= (endOf(times) ?? startOf(times))

/**
 * Whether guests may no longer see where the host is. The host's phone ends that, too, but not while the app is closed
 * or offline. If the meetup has no end, the share lasts for its hour.
 */
export const isHostHidden = (times: MeetupTimes, now = Date.now()): boolean =>
  Boolean(times.eventEndTime) && isMeetupOver(times, now)

/** Whether some people may have checked in, which is possible from a quarter of an hour before the start. */
export const areGuestsArriving = (times: MeetupTimes, now = Date.now()): boolean =>
  now > startOf(times) - MEETUP_ARRIVAL_MS

/** From a quarter of an hour before the start until the end; without one, until an hour after the start. */
export function canCheckInTime(times: MeetupTimes, now = Date.now()): boolean {
  const end = endOf(times)
  const isLate = end === null ? now > startOf(times) + CHECK_IN_WITHOUT_END_MS : now >= end
  return areGuestsArriving(times, now) && !isLate
}
