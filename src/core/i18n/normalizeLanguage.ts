/** Language codes of phones that differ from those used here. */
export const PHONE_CODES: Record<string, string> = { nb: 'no', nn: 'no', in: 'id' }

/** Matches the tags for simplified Chinese. All others mean the traditional script, as in Taiwan. */
const SIMPLIFIED = /^zh-(hans|cn|sg)/i

/** "pt-BR" for "pt_br". An address may contain anything as its language, such as "de-x", which makes browsers throw. */
function toLocale(tag: string): string {
  try {
    return Intl.getCanonicalLocales(tag.replaceAll('_', '-'))[0] ?? 'en'
  } catch {
    return 'en'
  }
}

/** The app's own code for the language that a phone or an address asks for. */
export function normalizeLanguage(tag: string): string {
  const locale = toLocale(tag)
  const [code = ''] = locale.split('-')
  if (code === 'zh') return SIMPLIFIED.test(locale) ? 'zh-CN' : 'zh-TW'
  return PHONE_CODES[code] ?? locale
}
