import dayjs, { type PluginFunc } from 'dayjs'
// With file extensions, so that Node finds them, too: the local backend uses some of the app's rules.
import advancedFormat from 'dayjs/plugin/advancedFormat.js'
import isSameOrAfter from 'dayjs/plugin/isSameOrAfter.js'
import isSameOrBefore from 'dayjs/plugin/isSameOrBefore.js'
import isTomorrow from 'dayjs/plugin/isTomorrow.js'
import localizedFormat from 'dayjs/plugin/localizedFormat.js'

for (const plugin of [advancedFormat, isSameOrAfter, isSameOrBefore, isTomorrow, localizedFormat]) {
  dayjs.extend(plugin)
}

interface Parser {
  parse(config: { date: unknown }): void
}

/** Some backends send epoch milliseconds as text. The library would take the first four of the 13 digits for a year. */
const readMilliseconds: PluginFunc = (_, { prototype }) => {
  const parser = prototype as unknown as Parser
  const { parse } = parser
  parser.parse = function (config) {
    const isNumber = typeof config.date === 'string' && /^\d{13}$/.test(config.date)
    parse.call(this, isNumber ? { ...config, date: Number(config.date) } : config)
  }
}
dayjs.extend(readMilliseconds)

/** Parses and compares every time that the app shows. `formatDateTime` writes them for people. */
export const dateTime = dayjs
