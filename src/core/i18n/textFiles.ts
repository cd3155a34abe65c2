import { memoize, retry } from 'es-toolkit'
import type { BackendModule } from 'i18next'
import { logError } from '@/core/reporting/logError'
import { TimeMs } from '@/core/time/TimeMs'
import { LANGUAGES } from './languages'
import { type Texts, withPluralForms } from './textFormat'

/** What has not come by then is asked for again: the file is small, and the page is empty until it is there. */
const ANSWER_TIMEOUT_MS = 5 * TimeMs.SECOND

async function fetchTexts(address: string): Promise<Texts> {
  const ending = new AbortController()
  setTimeout(() => ending.abort(new Error(`${address} has not answered in time`)), ANSWER_TIMEOUT_MS)
  const response = await fetch(address, { signal: ending.signal })
  if (!response.ok) throw new Error(`${address}: ${response.status}`)
  return response.json()
}

/** The texts of a language's file. A phone that was offline and a server that was busy get more tries. */
const loadTexts = memoize(async (language: string): Promise<Texts> => {
  const address = `${import.meta.env.BASE_URL}translations/generated/${language}/translation.json`
  try {
    return await retry(() => fetchTexts(address), { retries: 4, delay: (attempt) => 300 * 2 ** attempt })
  } catch (error) {
    logError('fetch', 'loadTexts', 'textFiles', error)
    throw error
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
