/** What phones call languages that have another code here. */
export const PHONE_CODES: Record<string, string> = { nb: 'no', nn: 'no', in: 'id' }

/** Says which Chinese letters are meant. Without it, they are those of Taiwan. */
const SIMPLIFIED = /^zh-(hans|cn|sg)/i

/** "pt-BR" for "pt_br". An address may name anything as its language, such as "de-x", with which browsers fail. */
function toLocale(tag: string): string {
  try {
    return Intl.getCanonicalLocales(tag.replaceAll('_', '-'))[0] ?? 'en'
  } catch {
    return 'en'
  }
}

/** The app's own code for the language that a phone or an address names. */
export function normalizeLanguage(tag: string): string {
  const locale = toLocale(tag)
  const [code = ''] = locale.split('-')
  if (code === 'zh') return SIMPLIFIED.test(locale) ? 'zh-CN' : 'zh-TW'
  return PHONE_CODES[code] ?? locale
}
