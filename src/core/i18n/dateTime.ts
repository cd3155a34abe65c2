import dayjs from 'dayjs'
import advancedFormat from 'dayjs/plugin/advancedFormat'
import duration from 'dayjs/plugin/duration'
import isSameOrAfter from 'dayjs/plugin/isSameOrAfter'
import isSameOrBefore from 'dayjs/plugin/isSameOrBefore'
import isTomorrow from 'dayjs/plugin/isTomorrow'
import localizedFormat from 'dayjs/plugin/localizedFormat'

for (const plugin of [advancedFormat, duration, isSameOrAfter, isSameOrBefore, isTomorrow, localizedFormat]) {
  dayjs.extend(plugin)
}

/** Parses and compares every time that the app shows. `formatDateTime` writes them for people. */
export const dateTime = dayjs
