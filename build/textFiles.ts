import { createHash } from 'node:crypto'
import { readFileSync } from 'node:fs'
import { rm } from 'node:fs/promises'
import { basename, dirname, join, resolve } from 'node:path'
import { mapValues } from 'es-toolkit'
import type { Plugin } from 'vite'
import type { Texts } from '../src/core/i18n/i18n.ts'
import { LANGUAGES } from '../src/core/i18n/languages.ts'
import { fillTexts } from './fillTexts.ts'
import { setBreaks } from './setBreaks.ts'
import { showError } from './showError.ts'

const FOLDER = 'translations/generated'

export function readTexts(language: string): Texts {
  const file = join('public', FOLDER, language, 'translation.json')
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

/** What a build writes for each language. */
const files = new Map<string, string>()
let version = ''

/** Each version has its own addresses, so a server that doesn't have it yet can't answer with the previous texts. */
const getPath = (language: string) => `translations/${version}/${language}/translation.json`

/** Completes the text files, so that nobody has to load more than the one in their own language. */
export const textFiles = (): Plugin => ({
  name: 'text-files',

  config(_, { command }) {
    if (command === 'build') for (const language of LANGUAGES) files.set(language, completeTexts(language))
    version = createHash('sha256')
      .update([...files.values()].join(''))
      .digest('hex')
      .slice(0, 8)
    return { define: { 'import.meta.env.TEXTS_VERSION': JSON.stringify(version) } }
  },

  generateBundle() {
    for (const [language, source] of files)
      this.emitFile({ type: 'asset', fileName: getPath(language), source })
  },

  /** The public folder brings along the original files, which nobody requests. */
  writeBundle: ({ dir }) => rm(join(dir!, FOLDER), { recursive: true }),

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
        // With these texts, the page couldn't start, nor hear that they have been fixed.
        showError({ ws }, error)
      }
    })
  },
})
