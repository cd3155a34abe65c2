import { readdirSync, readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { join, resolve } from 'node:path'
import subsetFont from 'subset-font'
import type { Plugin } from 'vite'

const TEXTS = resolve(import.meta.dirname, '../public/translations/generated')
const FONT = '@fontsource-variable/figtree/files/figtree-latin-wght-normal.woff2'
const KEYS = /\{\{([A-Z_]+)\}\}/g

const readTexts = (language: string): Record<string, string> =>
  JSON.parse(readFileSync(join(TEXTS, language, 'translation.json'), 'utf8'))

/**
 * Writes the words with which the page starts into it, "{{SIGN_UP}}" for example, and a font that holds no more than their
 * letters. Those whose language has words of its own wait for these.
 */
export const startWords = (): Plugin => ({
  name: 'start-words',
  transformIndexHtml: {
    order: 'pre',
    async handler(html) {
      const texts = readTexts('en')
      const keys = Array.from(html.matchAll(KEYS), ([, key]) => key!)
      const letters = keys.map((key) => texts[key]).join('')
      const file = readFileSync(createRequire(import.meta.url).resolve(FONT))
      const font = await subsetFont(file, letters, { targetFormat: 'woff2' })
      const others = readdirSync(TEXTS).filter((language) => {
        return language !== 'en' && keys.some((key) => readTexts(language)[key])
      })
      return html
        .replace('start-font.woff2', `data:font/woff2;base64,${font.toString('base64')}`)
        .replace("['translated']", JSON.stringify(others))
        .replace(KEYS, (_, key) => texts[key]!)
    },
  },
})
