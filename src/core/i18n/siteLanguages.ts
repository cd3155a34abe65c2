/** The language in which to open each outside site, by the device's language. The case of the codes matters. */
const TABLE = [
  // device, help center (?hl=), help center (path), game site, game store
  ['UNKNOWN', 'en', 'en', 'en', 'en-US'],
  ['cs', 'en', 'en', 'en', 'en-US'],
  ['de', 'de', 'de', 'de', 'de-DE'],
  ['en', 'en', 'en', 'en', 'en-US'],
  ['es', 'es', 'es', 'es_mx', 'es-MX'],
  ['fr', 'fr', 'fr', 'fr', 'fr-FR'],
  ['hi', 'en', 'hi', 'en', 'hi-IN'],
  ['id', 'id', 'id', 'id', 'id-ID'],
  ['it', 'it', 'it', 'it', 'it-IT'],
  ['ja', 'ja', 'ja', 'ja', 'ja-JP'],
  ['ko', 'ko', 'ko', 'ko', 'ko-KR'],
  ['nl', 'en', 'en', 'en', 'en-US'],
  ['no', 'en', 'en', 'en', 'en-US'],
  ['pl', 'en', 'en', 'pl', 'pl-PL'],
  ['pt', 'pt_BR', 'pt', 'pt_br', 'pt-BR'],
  ['ru', 'ru', 'ru', 'en', 'ru-RU'],
  ['sv', 'en', 'en', 'en', 'en-US'],
  ['th', 'th', 'th', 'th', 'th-TH'],
  ['tr', 'tr', 'tr', 'tr', 'tr-TR'],
  ['zh', 'zh_Hant', 'zh-hant', 'zh_hant', 'zh-TW'],
  ['zh-CN', 'en', 'en', 'en', 'en-US'],
  ['zh-TW', 'zh_Hant', 'zh-hant', 'zh_hant', 'zh-TW'],
] as const

const column = (index: 1 | 2 | 3 | 4): ReadonlyMap<string, string> =>
  new Map(TABLE.map((row) => [row[0], row[index]]))

export const HELP_CENTER_LANGUAGE_CODES = column(1)
export const HELP_CENTER_PATH_LANGUAGES = column(2)
export const MRL_SITE_LANGUAGES = column(3)
export const MRL_WEB_STORE_LOCALES = column(4)
