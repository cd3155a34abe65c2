import type { InitOptions } from 'i18next'

/** A file of texts by key. */
export type Texts = Record<string, string>

/** How i18next reads our files: keys are plain words, and React escapes the values that are filled in. */
export const TEXT_FORMAT: InitOptions = {
  keySeparator: false,
  nsSeparator: false,
  interpolation: { escapeValue: false },
}

/**
 * Our files hold one plural under "KEY_plural"; i18next looks for a text for each plural form that the
 * language has, such as "KEY_few". The singular needs no form of its own: without one, "KEY" is taken.
 */
export const withPluralForms = (texts: Texts, language: string): Texts => {
  const forms = new Intl.PluralRules(language).resolvedOptions().pluralCategories
  const plurals = forms.filter((form) => form !== 'one')
  // Most texts have no plural. A slow phone would need a tenth of a second to write all of them anew.
  const added = Object.keys(texts)
    .filter((key) => key.endsWith('_plural'))
    .flatMap((key) => plurals.map((form) => [key.replace(/plural$/, form), texts[key]!]))
  return { ...texts, ...Object.fromEntries(added) }
}
