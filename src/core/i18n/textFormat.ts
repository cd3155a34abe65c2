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

/** Writes the numbers in texts: 1234 becomes "1,234" in English and "1.234" in German. */
export const numberFormat: FormatterModule = {
  type: 'formatter',
  init() {},
  add() {},
  addCached() {},
  format: (value, _, language) => (typeof value === 'number' ? value.toLocaleString(language) : value),
}
