import { memoize } from 'es-toolkit'
import type { BackendModule } from 'i18next'
import { logError } from '../reporting/logError'
import { TimeMs } from '../time/TimeMs'
import { delay } from '../time/timeout'
import { LANGUAGES } from './languages'
import { type Texts, withPluralForms } from './textFormat'

/** After this time the request is sent again: the file is small, and the page is empty until it is there. */
const ANSWER_TIMEOUT_MS = 5 * TimeMs.SECOND

/** The pauses between attempts, for a phone that was offline or a server that was busy. */
const PAUSES_MS = [300, 600, 1200, 2400]

async function fetchTexts(address: string, [pause, ...pauses] = PAUSES_MS): Promise<Texts> {
  const ending = new AbortController()
  setTimeout(() => ending.abort(new Error(`${address} has not answered in time`)), ANSWER_TIMEOUT_MS)
  try {
    const response = await fetch(address, { signal: ending.signal })
    if (!response.ok) throw new Error(`${address}: ${response.status}`)
    return await response.json()
  } catch (error) {
    if (!pause) throw error
    await delay(pause)
    return fetchTexts(address, pauses)
  }
}

const loadTexts = memoize(async (language: string): Promise<Texts> => {
  const address = `${import.meta.env.BASE_URL}translations/generated/${language}/translation.json`
  try {
    return withPluralForms(await fetchTexts(address), language)
  } catch (error) {
    logError('fetch', 'loadTexts', 'textFiles', error)
    throw error
  }
})

/** "pt-BR" has no file of its own and takes the one of "pt". */
const findFile = (language: string): string | undefined =>
  [language, language.split(/[-_]/)[0]!].find((code) => LANGUAGES.includes(code))

/** The texts of a language, as i18next reads them. It takes English for those that the file lacks. */
export async function readTexts(language: string): Promise<Texts> {
  const file = findFile(language)
  return file ? loadTexts(file) : {}
}

export const textFiles: BackendModule = {
  type: 'backend',
  callbackApi: false,
  init() {},
  read: readTexts,
}
