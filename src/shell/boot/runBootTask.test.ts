import { beforeEach, expect, it, vi } from 'vitest'
import { installSimulatedGame } from '../../../backend/simulated/game/installSimulatedGame'
import { installSimulatedPhone } from '../../../backend/simulated/phone/installSimulatedPhone'

beforeEach(() => {
  vi.resetModules()
  window.history.replaceState(null, '', '/')
})

/** Starts the boot task as a new page does, and gives the client info that requests carry from then on. */
async function boot(): Promise<string> {
  let header: string | null = null
  vi.stubGlobal('fetch', async ({ headers }: Request) => {
    header = headers.get('X-Client-Info')
    return Response.json({})
  })
  const { runBootTask } = await import('./runBootTask')
  const { httpGet } = await import('@/core/http/httpClient')
  runBootTask()
  return vi.waitFor(async () => {
    await httpGet('/config')
    return header ?? Promise.reject(new Error('No client info yet'))
  })
}

const readStore = (name: string) => JSON.parse(localStorage.getItem(name) ?? '{}')

it('tells the backend about a browser, and remembers its language', async () => {
  window.history.replaceState(null, '', '/activity-center?language=pt-BR')
  expect(await boot()).toBe(
    '{"Game":"QUILLMAR","Language":"pt-BR","Platform":"web_standalone","QuillmarVersion":"2026.42.1"}',
  )
  expect(readStore('LocaleStore')).toEqual({ deviceLanguageCode: 'pt-BR' })
})

it('tells the backend what a game says about itself, in characters that a header can hold', async () => {
  const info = '{"Game":"mrl","device":"Léa’s phone","language":"fr","QuillmarVersion":"1"}'
  window.history.replaceState(null, '', `/?interopType=unity&embeddedClientInfo=${encodeURIComponent(info)}`)
  const game = installSimulatedGame(window, 'MRL')
  const header = await boot()
  game.remove()
  expect(header).toMatch(/^[ -~]+$/)
  expect(Object.entries(JSON.parse(header))).toEqual([
    ['Game', 'MRL'],
    ['device', 'Léa’s phone'],
    ['QuillmarVersion', '2026.42.1'],
    ['Language', 'fr'],
  ])
})

it.each([
  ['the web site', () => ({ remove() {} }), 'width=device-width'],
  ['the phone app', () => installSimulatedPhone(window, 'ios'), 'width=device-width, user-scalable=no'],
  ['a game', () => installSimulatedGame(window, 'MRL'), 'width=device-width, user-scalable=no'],
])('lets people zoom with two fingers on the web site only: %s', async (_, install, viewport) => {
  document.head.innerHTML = '<meta name="viewport" content="width=device-width">'
  const host = install()
  await boot()
  host.remove()
  expect(document.querySelector('meta')!.content).toBe(viewport)
})

it.each([
  [1.5, [{ value: 1.2 }]],
  [0.7, [{ value: 0.8 }]],
  [1, []],
])('keeps the text size of a phone set to %d within what layouts can take', async (textZoom, changes) => {
  localStorage.setItem('AppUpdateStore', '{"lastBackgroundedAtMs":7}')
  const phone = installSimulatedPhone(window, 'android', { textZoom, language: 'de' })
  expect(await boot()).toContain('"Language":"de","Platform":"native"')
  const setZoom = () => phone.calls.filter(({ method }) => method === 'TextZoom.set')
  await vi.waitFor(() => expect(setZoom().map(({ options }) => options)).toEqual(changes))
  phone.remove()
  expect(readStore('AppUpdateStore')).toMatchObject({ lastBackgroundedAtMs: null })
})
