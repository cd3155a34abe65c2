import { DEFAULT_LANGUAGE } from '../config/build'
import { dateTime } from './dateTime'

/** The date locale for each language, as `getLanguage` gives it. */
export const DATE_LOCALE_BY_LANGUAGE: ReadonlyMap<string, string> = new Map([
  ['UNKNOWN', 'en'],
  ['cs', 'cs'],
  ['de', 'de'],
  ['en', 'en'],
  ['es', 'es'],
  ['fr', 'fr'],
  ['hi', 'hi'],
  ['id', 'id'],
  ['it', 'it'],
  ['ja', 'ja'],
  ['ko', 'ko'],
  ['nl', 'nl'],
  ['no', 'nb'],
  ['pl', 'pl'],
  ['pt', 'pt'],
  ['ru', 'ru'],
  ['sv', 'sv'],
  ['th', 'th'],
  ['tr', 'tr'],
  ['zh', 'zh-tw'],
  ['zh-CN', 'zh-cn'],
  ['zh-TW', 'zh-tw'],
])

/** Each locale is a file of its own, loaded only by those who need it. English is built in. */
const LOADERS: Record<string, () => Promise<unknown>> = {
  cs: () => import('./czechDates'),
  de: () => import('dayjs/locale/de'),
  es: () => import('dayjs/locale/es'),
  fr: () => import('dayjs/locale/fr'),
  hi: () => import('./hindiDates'),
  id: () => import('dayjs/locale/id'),
  it: () => import('dayjs/locale/it'),
  ja: () => import('dayjs/locale/ja'),
  ko: () => import('dayjs/locale/ko'),
  nb: () => import('dayjs/locale/nb'),
  nl: () => import('dayjs/locale/nl'),
  pl: () => import('dayjs/locale/pl'),
  pt: () => import('dayjs/locale/pt'),
  ru: () => import('dayjs/locale/ru'),
  sv: () => import('dayjs/locale/sv'),
  th: () => import('dayjs/locale/th'),
  tr: () => import('dayjs/locale/tr'),
  'zh-cn': () => import('dayjs/locale/zh-cn'),
  'zh-tw': () => import('dayjs/locale/zh-tw'),
}

/** Formats all dates from now on for this language, or in English if it is not one of the app's languages. */
export const applyDateLocale = async (language: string): Promise<void> => {
  const [code = ''] = language.split('-')
  const locale =
    DATE_LOCALE_BY_LANGUAGE.get(language) ?? DATE_LOCALE_BY_LANGUAGE.get(code) ?? DEFAULT_LANGUAGE
  await LOADERS[locale]?.()
  dateTime.locale(locale)
}
