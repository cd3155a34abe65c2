import { readFileSync } from 'node:fs'
import { createInstance } from 'i18next'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import type { Texts } from './textFormat'

const phone = vi.hoisted(() => {
  const phone = { language: 'en' }
  const getLanguageCode = { name: 'getLanguageCode', rtype: 'promise' }
  const runtime = {
    PluginHeaders: [{ name: 'Device', methods: [getLanguageCode] }],
    nativePromise: async () => ({ value: phone.language }),
  }
  Object.assign(globalThis, { Capacitor: runtime })
  return phone
})

const requested: string[] = []
/** What the server has in place of the real files. */
const files = new Map<string, Texts | 'missing'>()

beforeEach(() => {
  vi.resetModules()
  requested.length = 0
  files.clear()
  vi.spyOn(console, 'log').mockReturnValue()
  vi.stubGlobal('fetch', async (path: string) => {
    const [, language = ''] = /^\/translations\/generated\/([^/]+)\/translation\.json$/.exec(path) ?? []
    requested.push(language)
    const texts = files.get(language)
    if (texts === 'missing') return new Response('', { status: 404 })
    return texts ? Response.json(texts) : new Response(readFileSync(`public${path}`))
  })
})

/** Starts the texts as a page load does. */
const start = async (address = '/') => {
  window.history.replaceState(null, '', address)
  const { setUpTranslations } = await import('./i18n')
  const i18n = createInstance()
  await setUpTranslations(i18n)
  return i18n
}

it.each([
  ['/', 'en', ['en']],
  ['/?language=de', 'de', ['de', 'en']],
  ['/?language=zh-TW', 'zh-TW', ['zh-TW', 'en']],
  ['/?language=pt-BR', 'pt-BR', ['pt', 'en']],
  ['/?language=pt_BR', 'pt-BR', ['pt', 'en']],
  ['/?language=vi', 'vi', ['en']],
  ['/?language=ru-RU', 'en', ['en']],
  ['/?language=de&language=fr', 'en', ['en']],
  ['/?language=true', 'en', ['en']],
  ['/?language=..%2F..%2Fuploads', 'en', ['en']],
  ['/?language=cimode', 'en', ['en']],
])('opens %s in "%s" with the files %o', async (address, language, expectedFiles) => {
  const i18n = await start(address)
  expect(i18n.language).toBe(language)
  expect(new Set(requested)).toEqual(new Set(expectedFiles))
  expect(i18n.t('RETRY')).toBe('Retry')
})

it.each([
  ['de', 'de'],
  ['tr', 'en'],
])('shows a phone set to "%s" the texts of "%s"', async (deviceLanguage, language) => {
  phone.language = deviceLanguage
  vi.stubGlobal('androidBridge', {})
  expect((await start('/?language=fr')).language).toBe(language)
})

it('chooses plurals by the rules of the language, and English ones for what is not translated', async () => {
  files.set('en', { COMMENT: 'Comment', COMMENT_plural: 'Comments', PARK: 'Park', PARK_plural: 'Parks' })
  files.set('pl', { COMMENT: 'Komentarz', COMMENT_plural: 'Komentarze', PARK: 'Park', PARK_plural: 'Parki' })
  files.set('ja', { PARK: '公園', PARK_plural: '公園' })
  const read = async (language: string, key: string) => {
    const { t } = await start(`/?language=${language}`)
    return [1, 3, 5].map((count) => t(key, { count }))
  }
  expect(await read('pl', 'COMMENT')).toEqual(['Komentarz', 'Komentarze', 'Komentarze'])
  expect(await read('pl', 'PARK')).toEqual(['Park', 'Parki', 'Parki'])
  expect(await read('ja', 'COMMENT')).toEqual(['Comment', 'Comments', 'Comments'])
  expect(await read('ja', 'PARK')).toEqual(['公園', '公園', '公園'])
})

it.each([
  ['de', 'de'],
  ['fr', 'en'],
  ['vi', 'en'],
])('marks a page opened in "%s" with the language that its texts are in: %s', async (language, shown) => {
  files.set('de', { RETRY: 'Nochmal' })
  await start(`/?language=${language}`)
  expect(document.documentElement.lang).toBe(shown)
})

describe('a file that does not come', () => {
  beforeEach(() => void vi.useFakeTimers())
  afterEach(() => void vi.useRealTimers())

  /** Waits for the imports that the test has started, then lets time pass. */
  const pass = async (ms: number) => {
    await vi.dynamicImportSettled()
    await vi.advanceTimersByTimeAsync(ms)
  }

  it('is asked for again, be the server busy or silent', async () => {
    const silence = (_: unknown, { signal }: RequestInit) =>
      new Promise<Response>((_, reject) => {
        signal!.addEventListener('abort', () => reject(signal!.reason))
      })
    const fetch = vi.fn(globalThis.fetch).mockResolvedValueOnce(new Response('', { status: 503 }))
    vi.stubGlobal('fetch', fetch.mockImplementationOnce(silence as typeof fetch))
    const starting = start()
    await pass(6000)
    expect((await starting).t('RETRY')).toBe('Retry')
  })

  it('leaves the English texts in its place, and without them there is no start', async () => {
    const report = vi.spyOn(console, 'error').mockReturnValue()
    vi.spyOn(console, 'warn').mockReturnValue()
    files.set('de', 'missing')
    const starting = start('/?language=de')
    await pass(5000)
    expect((await starting).t('RETRY')).toBe('Retry')
    expect(report).toHaveBeenCalledOnce()

    vi.resetModules()
    files.set('en', 'missing')
    const outcome = expect(start()).rejects.toThrow('The texts have not come')
    await pass(5000)
    await outcome
  })
})
