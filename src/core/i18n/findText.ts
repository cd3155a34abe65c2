import { memoize } from 'es-toolkit'
import { i18n } from './i18n'

/** What is filled into a text, by name. A `count` also chooses between its singular and its plural. */
export interface TextValues {
  count?: number
  /** Shown if there is no text with this key. */
  defaultValue?: string
  [name: string]: unknown
}

/** People in Brazil say "0 amigos" as in Portugal, although the rules for their language say "0 amigo". */
const getPluralRules = memoize(
  (language: string) => new Intl.PluralRules(language.startsWith('pt') ? 'pt-PT' : language),
)

/** The text for any number but one. Some languages have several, such as Polish with "COMMENT_few" for 2 to 4. */
function findPlural(key: string, count: number): string | undefined {
  const form = getPluralRules(i18n.language).select(count)
  return form === 'one' ? undefined : (i18n.texts[`${key}_${form}`] ?? i18n.texts[`${key}_plural`])
}

/** Returns a text as it is in the file, with its placeholders and tags. */
export function findText(key: string, { count, defaultValue }: TextValues = {}): string {
  const plural = count === undefined ? undefined : findPlural(key, count)
  const text = plural ?? i18n.texts[key] ?? defaultValue
  if (text === undefined) console.warn(`There is no text "${key}" in "${i18n.language}"`)
  return text ?? key
}

/** Characters that change the direction of text. In a name, they would write the rest of the sentence backwards. */
const TURNS = /[\u202a-\u202e\u2066-\u2069]/g

/** The number 1234 becomes "1,234" in English and "1.234" in German. */
const formatValue = (value: unknown): string =>
  typeof value === 'number' ? value.toLocaleString(i18n.language) : String(value ?? '').replace(TURNS, '')

/** Replaces each placeholder, such as "{{name}}", with its value. */
export const fillText = (text: string, values: TextValues = {}): string =>
  text.replace(/\{\{ ?(\w+) ?\}\}/g, (_, name) => formatValue(values[name]))
