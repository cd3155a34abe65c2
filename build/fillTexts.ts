import type { Texts } from '../src/core/i18n/i18n'

/** A language's texts as the app loads them, with English for those it lacks. */
export function fillTexts(own: Texts, english: Texts, language: string): Texts {
  // Japanese, for example, has one text for all numbers, and no "KEY_plural".
  const hasPlurals = new Intl.PluralRules(language).resolvedOptions().pluralCategories.length > 1
  const fallbacks = Object.entries(english).filter(
    ([key]) => hasPlurals || !(key.replace(/_plural$/, '') in own),
  )
  return { ...Object.fromEntries(fallbacks), ...own }
}
