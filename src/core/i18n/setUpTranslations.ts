import { DEFAULT_LANGUAGE } from '../config/build'
import { logError } from '../reporting/logError'
import { chooseTextLanguage } from './chooseTextLanguage'
import { getLanguage } from './getLanguage'
import { i18n } from './i18n'
import { loadTexts } from './textFiles'

/** The phone may fail to answer, but nothing can be shown without a language. */
const detectLanguage = (): Promise<string> =>
  getLanguage().catch((error) => {
    logError('getLanguage', 'detectLanguage', 'i18n', error)
    return DEFAULT_LANGUAGE
  })

/** Resolves when the texts are there, and rejects if they can't be loaded. */
export async function setUpTranslations(): Promise<void> {
  Object.assign(i18n, await loadTexts(chooseTextLanguage(await detectLanguage())))
  // Screen readers rely on this, and so do browsers when they choose a font for Chinese or Japanese.
  document.documentElement.lang = i18n.language
}
