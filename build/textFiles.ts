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

const getPath = (language: string) => `${FOLDER}/${language}/translation.json`

function completeTexts(language: string): string {
  const texts = fillTexts(readTexts(language), readTexts('en'), language)
  return JSON.stringify(mapValues(texts, (text) => setBreaks(text, language)))
}

/** Completes the files of texts, so that nobody has to load more than that of their own language. */
export const textFiles = (): Plugin => ({
  name: 'text-files',

  generateBundle() {
    for (const language of LANGUAGES)
      this.emitFile({ type: 'asset', fileName: getPath(language), source: completeTexts(language) })
  },

  configureServer({ middlewares, watcher, ws }) {
    for (const language of LANGUAGES)
      middlewares.use(`/${getPath(language)}`, (_, response) => {
        response.setHeader('Content-Type', 'application/json')
        response.end(completeTexts(language))
      })
    watcher.on('change', (file) => {
      if (file.includes(FOLDER)) ws.send({ type: 'full-reload' })
    })
  },
})
