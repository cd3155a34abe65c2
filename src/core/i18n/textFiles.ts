import { memoize } from 'es-toolkit'
import { DEFAULT_LANGUAGE } from '../config/build'
import { logError } from '../reporting/logError'
import { TimeMs } from '../time/TimeMs'
import { delay } from '../time/timeout'
import { findTextFile } from './chooseTextLanguage'
import type { Texts } from './i18n'

/** If no answer comes in this time, the request is sent again: the page is empty until the file is there. */
const ANSWER_TIMEOUT_MS = 5 * TimeMs.SECOND
/** On a very slow line, the file itself takes longer, and would never arrive if it started again each time. */
const FILE_TIMEOUT_MS = 30 * TimeMs.SECOND

/** The pauses between attempts, for a phone that was offline or a server that was busy. */
const PAUSES_MS = [300, 600, 1200, 2400]
/** If another language can't be loaded soon, the English texts are better than an empty page. */
const PAUSES_BEFORE_ENGLISH_MS = [300]

async function fetchTexts(
  address: string,
  [pause, ...pauses]: number[],
  cache?: RequestCache,
): Promise<Texts> {
  const ending = new AbortController()
  const end = () => ending.abort(new Error(`${address} has not answered in time`))
  const timer = setTimeout(end, ANSWER_TIMEOUT_MS)
  try {
    const response = await fetch(address, { signal: ending.signal, cache })
    clearTimeout(timer)
    setTimeout(end, FILE_TIMEOUT_MS)
    if (!response.ok) throw new Error(`${address}: ${response.status}`)
    return await response.json()
  } catch (error) {
    if (!pause) throw error
    await delay(pause)
    // The browser may have cached a page that was sent in place of the file.
    return fetchTexts(address, pauses, 'reload')
  }
}

/** Fetches a file of texts once. Nothing can be shown before it is there. */
const fetchFile = memoize(
  (file: string): Promise<Texts> =>
    fetchTexts(
      `${import.meta.env.BASE_URL}translations/${import.meta.env.TEXTS_VERSION}/${file}/translation.json`,
      file === DEFAULT_LANGUAGE ? PAUSES_MS : PAUSES_BEFORE_ENGLISH_MS,
    ),
)

/** The texts of a language that `chooseTextLanguage` has returned. */
export const fetchTextFile = (language: string): Promise<Texts> => fetchFile(findTextFile(language)!)

/** The texts of a language, or the English ones if they can't be loaded. */
export async function loadTexts(language: string): Promise<{ language: string; texts: Texts }> {
  try {
    return { language, texts: await fetchTextFile(language) }
  } catch (error) {
    logError('fetch', 'loadTexts', 'textFiles', error)
    if (language === DEFAULT_LANGUAGE) throw error
    return loadTexts(DEFAULT_LANGUAGE)
  }
}
