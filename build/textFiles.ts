import { readFileSync } from 'node:fs'
import { join, resolve } from 'node:path'
import { mapValues } from 'es-toolkit'
import type { Plugin } from 'vite'
import { LANGUAGES } from '../src/core/i18n/languages.ts'
import type { Texts } from '../src/core/i18n/textFormat.ts'
import { fillTexts } from './fillTexts.ts'
import { setBreaks } from './setBreaks.ts'

const FOLDER = 'translations/generated'

export const readTexts = (language: string): Texts =>
  JSON.parse(
    readFileSync(
      join(resolve(import.meta.dirname, '../public'), FOLDER, language, 'translation.json'),
      'utf8',
    ),
  )

/** Completes the files of texts, so that nobody has to load more than that of their own language. */
export const textFiles = (): Plugin => ({
  name: 'text-files',
  apply: 'build',
  generateBundle() {
    const english = readTexts('en')
    for (const language of LANGUAGES) {
      const texts = fillTexts(readTexts(language), english, language)
      this.emitFile({
        type: 'asset',
        fileName: `${FOLDER}/${language}/translation.json`,
        source: JSON.stringify(mapValues(texts, (text) => setBreaks(text, language))),
      })
    }
  },
})
