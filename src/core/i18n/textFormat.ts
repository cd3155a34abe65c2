import type { FormatterModule, InitOptions } from 'i18next'

/** A file of texts by key. */
export type Texts = Record<string, string>

/** How i18next reads our files: keys are plain words, and React escapes the values that are filled in. */
export const TEXT_FORMAT: InitOptions = {
  keySeparator: false,
  nsSeparator: false,
  interpolation: { escapeValue: false, alwaysFormat: true },
  // The build has filled what a language lacks.
  fallbackLng: false,
}

/** Characters that change the direction of text. In a name, they would write the rest of the sentence backwards. */
const TURNS = /[\u202a-\u202e\u2066-\u2069]/g

/** Formats the values that are filled into texts. The number 1234 becomes "1,234" in English and "1.234" in German. */
export const valueFormat: FormatterModule = {
  type: 'formatter',
  init() {},
  add() {},
  addCached() {},
  format(value, _, language) {
    if (typeof value === 'number') return value.toLocaleString(language)
    return typeof value === 'string' ? value.replace(TURNS, '') : value
  },
}
