// Brings the texts of all languages in step with the English ones. Run it after every change to them:
// npm run texts
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { LANGUAGES } from '../src/core/i18n/languages'

type Texts = Record<string, string>

const fileOf = (language: string) =>
  join(import.meta.dirname, `../public/translations/generated/${language}/translation.json`)

export const readTexts = (): Record<string, Texts> =>
  Object.fromEntries(
    LANGUAGES.map((language) => {
      const file = fileOf(language)
      return [language, existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : {}]
    }),
  )

/**
 * Gives every language the keys of the English file, sorted, with its own translations where it has them and
 * the English text elsewhere. A text that most languages share is no translation but an English one, perhaps
 * in earlier words. Plain Chinese is the one written in Taiwan.
 */
export function alignTexts(texts: Record<string, Texts>): Record<string, Texts> {
  const { en: english = {}, zh: _, ...others } = texts
  const isShared = (key: string, text: string) => {
    const sharing = Object.values(others).filter((other) => other[key] === text)
    return sharing.length > Object.keys(others).length / 2
  }
  const align = (own: Texts): Texts =>
    Object.fromEntries(
      Object.keys(english)
        .sort()
        .map((key) => [key, own[key] && !isShared(key, own[key]) ? own[key] : english[key]!]),
    )
  const aligned = Object.fromEntries(Object.entries(others).map(([language, own]) => [language, align(own)]))
  return { ...aligned, en: align(english), zh: aligned['zh-TW']! }
}

if (process.argv[1] === import.meta.filename) {
  for (const [language, texts] of Object.entries(alignTexts(readTexts()))) {
    mkdirSync(dirname(fileOf(language)), { recursive: true })
    writeFileSync(fileOf(language), `${JSON.stringify(texts, null, 2)}\n`)
  }
}
