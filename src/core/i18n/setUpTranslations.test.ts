import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import type { Texts } from './i18n'

const phone = vi.hoisted(() => {
  const phone = { tag: 'en-GB' }
  const methods = ['getLanguageCode', 'getLanguageTag'].map((name) => ({ name, rtype: 'promise' }))
  const runtime = {
    PluginHeaders: [{ name: 'Device', methods }],
    nativePromise: async (_: string, method: string) => ({
      value: method === 'getLanguageTag' ? phone.tag : phone.tag.split('-')[0],
    }),
  }
  Object.assign(globalThis, { Capacitor: runtime })
  return phone
})

const requested: string[] = []
/** The files on the server. */
const files = new Map<string, Texts | 'missing'>()

beforeEach(() => {
  vi.resetModules()
  requested.length = 0
  files.clear()
  vi.spyOn(console, 'log').mockReturnValue()
  vi.stubGlobal('fetch', async (path: string) => {
    // The version is part of the path, because servers ignore queries and would send the texts of another version.
    const [, language = ''] = /^\/translations\/\w+\/([^/]+)\/translation\.json$/.exec(path) ?? []
    requested.push(language)
    const texts = files.get(language) ?? { RETRY: `Retry (${language})` }
    return texts === 'missing' ? new Response('', { status: 404 }) : Response.json(texts)
  })
})

/** Sets up the texts as a page load does. */
const start = async (address = '/') => {
  window.history.replaceState(null, '', address)
  const { setUpTranslations } = await import('./setUpTranslations')
  await setUpTranslations()
  const { t, useTranslation } = await import('./useTranslation')
  return { language: useTranslation().i18n.language, t }
}

it.each([
  ['/', 'en', 'en'],
  ['/?language=de', 'de', 'de'],
  ['/?language=zh', 'zh-TW', 'zh-TW'],
  ['/?language=zh-Hans', 'zh-CN', 'zh-CN'],
  ['/?language=pt-BR', 'pt-BR', 'pt'],
  ['/?language=pt_BR', 'pt-BR', 'pt'],
  ['/?language=pt-br', 'pt-BR', 'pt'],
  ['/?language=DE', 'de', 'de'],
  ['/?language=de-x', 'en', 'en'],
  ['/?language=vi', 'en', 'en'],
  ['/?language=ru-RU', 'en', 'en'],
  ['/?language=de&language=fr', 'en', 'en'],
  ['/?language=true', 'en', 'en'],
  ['/?language=..%2F..%2Fuploads', 'en', 'en'],
  ['/?language=cimode', 'en', 'en'],
])('opens %s in "%s", and loads only the file "%s"', async (address, language, file) => {
  const i18n = await start(address)
  expect(i18n.language).toBe(language)
  expect(document.documentElement.lang).toBe(language)
  expect(requested).toEqual([file])
  expect(i18n.t('RETRY')).toBe(`Retry (${file})`)
})

it('keeps the language of the address once people have moved on in the app', async () => {
  await start('/?language=de')
  vi.resetModules()
  expect((await start('/clubs')).language).toBe('de')
})

it.each([
  ['de-DE', 'de'],
  ['tr-TR', 'en'],
  ['nb-NO', 'no'],
  ['in-ID', 'id'],
  ['zh-Hans-CN', 'zh-CN'],
  ['zh-Hant-TW', 'zh-TW'],
  ['pt-BR', 'pt'],
])('shows a phone set to "%s" the texts of "%s"', async (tag, language) => {
  phone.tag = tag
  vi.stubGlobal('androidBridge', {})
  expect((await start('/?language=fr')).language).toBe(language)
})

describe('a file that does not load', () => {
  beforeEach(() => void vi.useFakeTimers())
  afterEach(() => void vi.useRealTimers())

  /** Waits for the imports that the test has started, then lets time pass. */
  const pass = async (ms: number) => {
    await vi.dynamicImportSettled()
    await vi.advanceTimersByTimeAsync(ms)
  }

  it('is requested again, whether the server is busy or silent', async () => {
    const silence = (_: unknown, { signal }: RequestInit) =>
      new Promise<Response>((_, reject) => {
        signal!.addEventListener('abort', () => reject(signal!.reason))
      })
    const fetch = vi.fn(globalThis.fetch).mockResolvedValueOnce(new Response('', { status: 503 }))
    vi.stubGlobal('fetch', fetch.mockImplementationOnce(silence as typeof fetch))
    const starting = start()
    await pass(6000)
    expect((await starting).t('RETRY')).toBe('Retry (en)')
    expect(fetch.mock.calls.map(([, init]) => init!.cache)).toEqual([undefined, 'reload', 'reload'])
  })

  it('is awaited once it has begun to arrive, even on a slow line', async () => {
    const answerSlowly = async (_: unknown, { signal }: RequestInit) => ({
      ok: true,
      json: () =>
        new Promise((resolve, reject) => {
          setTimeout(() => resolve({ RETRY: 'At last' }), 10_000)
          signal!.addEventListener('abort', () => reject(signal!.reason))
        }),
    })
    vi.stubGlobal('fetch', answerSlowly)
    const starting = start()
    await pass(10_000)
    expect((await starting).t('RETRY')).toBe('At last')
  })

  it('is replaced by the English texts, and without them the app does not start', async () => {
    const report = vi.spyOn(console, 'error').mockReturnValue()
    files.set('de', 'missing')
    const starting = start('/?language=de')
    await pass(5000)
    const { language, t } = await starting
    expect([language, t('RETRY')]).toEqual(['en', 'Retry (en)'])
    expect(report).toHaveBeenCalledOnce()

    vi.resetModules()
    files.set('en', 'missing')
    const outcome = expect(start('/?language=en')).rejects.toThrow('404')
    await pass(5000)
    await outcome
  })
})
