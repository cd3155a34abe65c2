import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import subsetFont from 'subset-font'
import type { Plugin } from 'vite'
import { LANGUAGES } from '../src/core/i18n/languages.ts'
import { normalizeLanguage, PHONE_CODES } from '../src/core/i18n/normalizeLanguage.ts'
import { setBreaks } from './setBreaks.ts'
import { readTexts } from './textFiles.ts'

const WORDS = /\{\{([A-Z_]+)\}\}/g
/** The first words below the app's name. */
const WELCOME = 'CONNECT_WITH_FRIENDS_EXPLORE_THE_WORLD'

/** Includes the names that phones and addresses use for some of the languages. */
const CODES = [...LANGUAGES, ...Object.keys(PHONE_CODES), 'zh', 'zh-Hans', 'zh-SG']

/** One weight of our font, with only these letters, as a data URL. */
async function embedFont(alphabet: string, wght: number, letters: string): Promise<string> {
  const path = `@fontsource-variable/figtree/files/figtree-${alphabet}-wght-normal.woff2`
  const file = readFileSync(createRequire(import.meta.url).resolve(path))
  const font = await subsetFont(file, letters, { targetFormat: 'woff2', variationAxes: { wght } })
  return `data:font/woff2;base64,${font.toString('base64')}`
}

/** Writes the words that the page starts with into it, in all languages, with fonts that contain only their letters. */
export const startWords = (): Plugin => ({
  name: 'start-words',
  transformIndexHtml: {
    order: 'pre',
    async handler(html) {
      const english = readTexts('en')
      const keys = Array.from(html.matchAll(/data-text>\{\{(\w+)/g), ([, key]) => key!)
      const translations = CODES.flatMap((code) => {
        const texts = readTexts(normalizeLanguage(code))
        return code !== 'en' && texts[WELCOME]
          ? [[code, keys.map((key) => setBreaks(texts[key] ?? english[key]!, normalizeLanguage(code)))]]
          : []
      })
      const letters = LANGUAGES.map((language) => readTexts(language)[WELCOME]).join('')
      return html
        .replace(WORDS, (_, key) => english[key]!)
        .replace('START_TEXTS', JSON.stringify(Object.fromEntries(translations)))
        .replace('start-name.woff2', await embedFont('latin', 800, english.QUILLMAR!))
        .replace('start-words.woff2', await embedFont('latin', 500, letters))
        .replace('start-words-ext.woff2', await embedFont('latin-ext', 500, letters))
    },
  },
})
