import { DEFAULT_LANGUAGE } from '../config/build'
import { LANGUAGES } from './languages'
import { normalizeLanguage } from './normalizeLanguage'

/** There are files of texts for these, but the app does not show them. Dates and links do use these languages. */
const UNSUPPORTED_UI_LANGUAGES = ['ru', 'tr']

/** The file of texts for a language: "pt-BR" uses that of "pt". Undefined if the app isn't translated into it. */
export const findTextFile = (language: string): string | undefined =>
  [language, language.split('-')[0]!].find(
    (code) => LANGUAGES.includes(code) && !UNSUPPORTED_UI_LANGUAGES.includes(code),
  )

/** The language of the texts shown to people who ask for this one. */
export function chooseTextLanguage(asked: string): string {
  const language = normalizeLanguage(asked)
  return findTextFile(language) ? language : DEFAULT_LANGUAGE
}
