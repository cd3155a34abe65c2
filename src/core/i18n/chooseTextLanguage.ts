import { DEFAULT_LANGUAGE } from '../config/build'
import { LANGUAGES } from './languages'
import { normalizeLanguage } from './normalizeLanguage'

/** The app's texts are not shown in these, although there are files for them. Dates and links do use them. */
const UNSUPPORTED_UI_LANGUAGES = ['ru', 'tr']

/** The file of texts for a language: "pt-BR" takes that of "pt". Undefined if the app isn't translated into it. */
export const findTextFile = (language: string): string | undefined =>
  [language, language.split('-')[0]!].find(
    (code) => LANGUAGES.includes(code) && !UNSUPPORTED_UI_LANGUAGES.includes(code),
  )

/** The language that people read who ask for this one. */
export function chooseTextLanguage(asked: string): string {
  const language = normalizeLanguage(asked)
  return findTextFile(language) ? language : DEFAULT_LANGUAGE
}
