import { DEFAULT_LANGUAGE } from '../config/build'
import { logError } from '../reporting/logError'
import { getLanguage } from './getLanguage'

/** "pt", "pt-BR" or "pt_BR". An address may name anything else as its language, which i18next can't handle. */
const LANGUAGE_CODE = /^[a-z]{2,3}([-_]\w+)*$/i

/** Languages that the app's texts are not shown in, although there are files for them. Dates and links do use them. */
const UNSUPPORTED_UI_LANGUAGES = ['ru', 'tr']

/** The language of the app's texts. Nothing can be shown before it is known, so after a failure it is English. */
export const detectLanguage = async (): Promise<string> => {
  try {
    const language = await getLanguage()
    const isShown =
      LANGUAGE_CODE.test(language) && !UNSUPPORTED_UI_LANGUAGES.some((code) => language.startsWith(code))
    // Browsers write "pt-BR", and throw an error for numbers in "pt_BR".
    return isShown ? language.replaceAll('_', '-') : DEFAULT_LANGUAGE
  } catch (error) {
    logError('getLanguage', 'detectLanguage', 'detectLanguage', error)
    return DEFAULT_LANGUAGE
  }
}
