import type { Texts } from '../src/core/i18n/i18n'

const PLURAL = '_plural'

/**
 * A language's texts as the app loads them, with English for those it lacks. Our files hold the plural under
 * "KEY_plural", and a language's other forms, such as those of Polish, under names like "KEY_few". `findText` looks for a
 * text for each form that the language has. The singular needs none of its own: it is under "KEY".
 */
export function fillTexts(own: Texts, english: Texts, language: string): Texts {
  const forms = new Intl.PluralRules(language).resolvedOptions().pluralCategories
  // One form for all numbers, as in Japanese. It is under "KEY" alone.
  const hasOneForm = forms.length === 1
  const plurals: string[] = forms.filter((form) => form !== 'one')
  // The rules say "0 amigo", but people in Brazil say "0 amigos".
  if (language === 'pt') plurals.push('zero')
  const texts = Object.keys(english).flatMap((key) => {
    if (!key.endsWith(PLURAL)) return [[key, own[key] ?? english[key]!]]
    const name = key.slice(0, -PLURAL.length)
    const text = own[key] ?? (hasOneForm ? own[name] : undefined) ?? english[key]!
    return plurals.map((form) => [`${name}_${form}`, own[`${name}_${form}`] ?? text])
  })
  return Object.fromEntries(texts)
}
