import type { ConfigType } from 'dayjs'
import { dateTime } from '../i18n/dateTime'

/** In the tokens of the date library. "LT", "L", "l", "ll" and "lll" differ between languages. */
const ENGLISH_FORMATS = {
  /** 9:05 PM */
  time: 'LT',
  /** Mar 5 */
  shortDate: 'MMM D',
  /** Mar 5th 9:05 PM */
  shortDateAndTime: 'MMM Do LT',
  /** Mar 5, 2026 */
  date: 'll',
  /** Mar 5, 2026 9:05 PM */
  dateAndTime: 'lll',
  /** March 05, 2026 */
  longDate: 'MMMM DD, YYYY',
  /** Thu, Mar 05, 2026 */
  weekdayAndDate: 'ddd, MMM DD, YYYY',
  /** 03/05/2026 */
  numericDate: 'L',
  /** 3/5/2026 */
  shortNumericDate: 'l',
}

export type DateTimeFormat = keyof typeof ENGLISH_FORMATS

/** The formats for the language of the app's dates. */
function getFormats(): typeof ENGLISH_FORMATS {
  const locale = dateTime.locale()
  if (locale === 'en') return ENGLISH_FORMATS
  // Such as "D. MMMM YYYY", "D [de] MMMM [de] YYYY" or "YYYY年M月D日".
  const longDate = dateTime.Ls[locale]!.formats.LL!
  const shortDate = longDate.replace(/^YYYY\S ?| \[de\]| YYYY.*/g, '').replace('MMMM', 'MMM')
  return {
    ...ENGLISH_FORMATS,
    longDate,
    shortDate,
    shortDateAndTime: `${shortDate} LT`,
    weekdayAndDate: longDate.startsWith('YYYY') ? 'll (ddd)' : `ddd, ${shortDate} YYYY`,
  }
}

/**
 * Writes a date or a time as people do in the app's language: "5. März" and "21:05" in German. Empty if the time is
 * unknown or can't be read.
 */
export function formatDateTime(time: ConfigType, format: DateTimeFormat): string {
  const moment = dateTime(time ?? null)
  return moment.isValid() ? moment.format(getFormats()[format]) : ''
}
