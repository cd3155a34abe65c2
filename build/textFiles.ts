import { createHash } from 'node:crypto'
import { readFileSync } from 'node:fs'
import { basename, dirname, join, resolve } from 'node:path'
import { mapValues } from 'es-toolkit'
import type { Plugin } from 'vite'
import { LANGUAGES } from '../src/core/i18n/languages.ts'
import type { Texts } from '../src/core/i18n/textFormat.ts'
import { fillTexts } from './fillTexts.ts'
import { setBreaks } from './setBreaks.ts'
import { showError } from './showError.ts'

const FOLDER = 'translations/generated'

const getPath = (language: string) => `${FOLDER}/${language}/translation.json`

export function readTexts(language: string): Texts {
  const file = join('public', getPath(language))
  const json = readFileSync(resolve(import.meta.dirname, '..', file), 'utf8')
  try {
    return JSON.parse(json)
  } catch (error) {
    const { message } = error as SyntaxError
    const position = /position (\d+)/.exec(message)?.[1] ?? json.length
    throw new SyntaxError(`${file}:${json.slice(0, Number(position)).split('\n').length}\n${message}`)
  }
}

function completeTexts(language: string): string {
  const texts = fillTexts(readTexts(language), readTexts('en'), language)
  return JSON.stringify(mapValues(texts, (text) => setBreaks(text, language)))
}

/** What a build writes, for each language. */
const files = new Map<string, string>()

/** Completes the files of texts, so that nobody has to load more than that of their own language. */
export const textFiles = (): Plugin => ({
  name: 'text-files',

  /** Browsers keep the texts, since their version stands in the address. */
  config(_, { command }) {
    if (command === 'build') for (const language of LANGUAGES) files.set(language, completeTexts(language))
    const version = createHash('sha256')
      .update([...files.values()].join(''))
      .digest('hex')
      .slice(0, 8)
    return { define: { 'import.meta.env.TEXTS_VERSION': JSON.stringify(version) } }
  },

  generateBundle() {
    for (const [language, source] of files)
      this.emitFile({ type: 'asset', fileName: getPath(language), source })
  },

  configureServer({ middlewares, watcher, ws }) {
    for (const language of LANGUAGES)
      middlewares.use(`/${getPath(language)}`, (_, response) => {
        response.setHeader('Content-Type', 'application/json')
        response.end(completeTexts(language))
      })
    watcher.on('change', (file) => {
      if (!file.includes(FOLDER)) return
      try {
        readTexts(basename(dirname(file)))
        ws.send({ type: 'full-reload' })
      } catch (error) {
        // The page could not start with these texts, nor hear when they are mended.
        showError({ ws }, error)
      }
    })
  },
})
