import { DEFAULT_LANGUAGE } from '../config/build'
import { logError } from '../reporting/logError'
import { getLanguage } from './getLanguage'

/** "pt", "pt-BR", "pt_BR". What else an address may say would lead i18next astray. */
const LANGUAGE_CODE = /^[a-z]{2,3}([-_]\w+)*$/i

/** The app is not shown in these, although they have texts. Dates and links follow them all the same. */
const UNSUPPORTED_UI_LANGUAGES = ['ru', 'tr']

/** The language of the app's texts. Nothing can be shown before it is known, so a failure gives one too. */
export const detectLanguage = async (): Promise<string> => {
  try {
    const language = await getLanguage()
    const isShown =
      LANGUAGE_CODE.test(language) && !UNSUPPORTED_UI_LANGUAGES.some((code) => language.startsWith(code))
    return isShown ? language : DEFAULT_LANGUAGE
  } catch (error) {
    logError('getLanguage', 'detectLanguage', 'detectLanguage', error)
    return DEFAULT_LANGUAGE
  }
}
