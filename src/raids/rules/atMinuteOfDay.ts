import type { dateTime } from '@/core/i18n/dateTime'

/**
 * When clocks show this minute of the day: 570 is 9:30. Counting the minutes from midnight would be an hour off on the
 * days on which the clocks change.
 */
export const atMinuteOfDay = (
  day: ReturnType<typeof dateTime>,
  minute: number,
): ReturnType<typeof dateTime> =>
  day
    .startOf('day')
    .hour(Math.floor(minute / 60))
    .minute(minute % 60)
