import { afterEach, expect, it } from 'vitest'
import { applyDateLocale, DATE_LOCALE_BY_LANGUAGE } from '../i18n/applyDateLocale'
import { LANGUAGES } from '../i18n/languages'
import { type DateTimeFormat, formatDateTime } from './formatDateTime'

afterEach(() => applyDateLocale('en'))

const FORMATS: DateTimeFormat[] = ['time', 'shortDate', 'date', 'weekdayAndDate']

it.each([
  ['en', '5:04 PM', 'Dec 4', 'Dec 4, 2026', 'Fri, Dec 04, 2026'],
  ['de', '17:04', '4. Dez.', '4. Dez. 2026', 'Fr., 4. Dez. 2026'],
  ['no', '17:04', '4. des.', '4. des. 2026', 'fr., 4. des. 2026'],
  ['es', '17:04', '4 dic', '4 de dic de 2026', 'vie., 4 dic 2026'],
  ['ru', '17:04', '4 дек.', '4 дек. 2026 г.', 'птн, 4 дек. 2026'],
  ['zh', '17:04', '12月4日', '2026年12月4日', '2026年12月4日 (週五)'],
  ['ko', '오후 5:04', '12월 4일', '2026년 12월 4일', '2026년 12월 4일 (금)'],
  ['hi', 'शाम 5:04 बजे', '4 दिस.', '4 दिस. 2026', 'शुक्र, 4 दिस. 2026'],
  ['pt-BR', '17:04', '4 dez', '4 de dez de 2026', 'sex, 4 dez 2026'],
  ['constructor', '5:04 PM', 'Dec 4', 'Dec 4, 2026', 'Fri, Dec 04, 2026'],
])('writes dates for "%s"', async (language, ...texts) => {
  await applyDateLocale(language)
  expect(FORMATS.map((format) => formatDateTime('2026-12-04T17:04', format))).toEqual(texts)
})

it.each([
  ['en', 'March 02, 2026', 'Mar 2nd 5:04 PM', '03/02/2026', 'Mar 2, 2026 5:04 PM'],
  ['de', '2. März 2026', '2. März 17:04', '02.03.2026', '2. März 2026 17:04'],
  ['cs', '2. března 2026', '2. bře 17:04', '02.03.2026', '2. bře 2026 17:04'],
])('writes longer and shorter dates for "%s"', async (language, ...texts) => {
  await applyDateLocale(language)
  const formats: DateTimeFormat[] = ['longDate', 'shortDateAndTime', 'numericDate', 'dateAndTime']
  expect(formats.map((format) => formatDateTime('2026-03-02T17:04', format))).toEqual(texts)
})

it.each([undefined, null, '', 'soon', Number.NaN])('writes nothing for the time %j', (time) => {
  expect(formatDateTime(time, 'date')).toBe('')
})

it.each(LANGUAGES.filter((language) => language !== 'en'))(
  'leaves the year out of a short date in "%s"',
  async (language) => {
    expect(DATE_LOCALE_BY_LANGUAGE.has(language), 'a line in DATE_LOCALE_BY_LANGUAGE').toBe(true)
    await applyDateLocale(language)
    expect(formatDateTime('2026-12-24T17:04', 'shortDate')).toMatch(/^(24\.? \S+|12\S ?24\S)$/)
  },
)
