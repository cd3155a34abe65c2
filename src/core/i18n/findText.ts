import { memoize } from 'es-toolkit'
import { i18n } from './i18n'

/** What is filled into a text, by name. A `count` also chooses between its singular and its plural. */
export interface TextValues {
  count?: number
  /** Shown if there is no text with this key. */
  defaultValue?: string
  [name: string]: unknown
}

const getPluralRules = memoize((language: string) => new Intl.PluralRules(language))

/** The names under which `fillTexts` may have put the text for this number, such as "COMMENT_few". */
function listNames(key: string, count: number): string[] {
  const name = `${key}_${getPluralRules(i18n.language).select(count)}`
  return count === 0 ? [`${key}_zero`, name] : [name]
}

/** Returns a text as it is in the file, with its placeholders and tags. */
export function findText(key: string, { count, defaultValue }: TextValues = {}): string {
  const names = count === undefined ? [] : listNames(key, count)
  const name = [...names, key].find((name) => name in i18n.texts)
  if (name) return i18n.texts[name]!
  if (defaultValue === undefined) console.warn(`There is no text "${key}" in "${i18n.language}"`)
  return defaultValue ?? key
}

/** Characters that change the direction of text. In a name, they would write the rest of the sentence backwards. */
const TURNS = /[\u202a-\u202e\u2066-\u2069]/g

/** The number 1234 becomes "1,234" in English and "1.234" in German. */
const formatValue = (value: unknown): string =>
  typeof value === 'number' ? value.toLocaleString(i18n.language) : String(value ?? '').replace(TURNS, '')

/** Replaces each placeholder, such as "{{name}}", with its value. */
export const fillText = (text: string, values: TextValues = {}): string =>
  text.replace(/\{\{ ?(\w+) ?\}\}/g, (_, name) => formatValue(values[name]))
