import { memoize, retry } from 'es-toolkit'
import type { BackendModule } from 'i18next'
import { logError } from '@/core/reporting/logError'
import { LANGUAGES } from './languages'
import { type Texts, withPluralForms } from './textFormat'

/** The texts of a language's file; none when it can't be loaded. A phone that was offline gets more tries. */
const loadTexts = memoize(async (language: string): Promise<Texts> => {
  const address = `${import.meta.env.BASE_URL}translations/generated/${language}/translation.json`
  try {
    const response = await retry(() => fetch(address), { retries: 4, delay: (attempt) => 300 * 2 ** attempt })
    if (!response.ok) throw new Error(`${address}: ${response.status}`)
    return await response.json()
  } catch (error) {
    logError('fetch', 'loadTexts', 'textFiles', error)
    return {}
  }
})

/** "pt-BR" has no file of its own and takes the one of "pt". */
const findFile = (language: string): string | undefined =>
  [language, language.split(/[-_]/)[0]!].find((code) => LANGUAGES.includes(code))

/** The texts of a language, as i18next reads them. The English ones take the place of those that its file lacks. */
export async function readTexts(language: string): Promise<Texts> {
  const file = findFile(language)
  return file ? withPluralForms(await loadTexts(file), file) : {}
}

export const textFiles: BackendModule = {
  type: 'backend',
  callbackApi: false,
  init() {},
  read: readTexts,
}
