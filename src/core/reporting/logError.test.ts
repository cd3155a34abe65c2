import { inspect } from 'node:util'
import { waitFor } from '@testing-library/react'
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest'

const KEYS = {
  QUILLMAR_APP_SENTRY_DSN_KEY: 'https://0123456789abcdef0123456789abcdef@reports.example/7',
  QUILLMAR_APP_GOOGLE_ANALYTICS_KEY: 'UA-12345678-90',
}

const network = vi.fn()
const tag = vi.fn()
const shown = vi.fn()
const loadedScripts: HTMLScriptElement[] = []
let paint: () => void

/** Set once for all tests, since the error-reporting client wraps whichever `fetch` it finds when it first loads. */
globalThis.fetch = network

beforeEach(() => {
  for (const mock of [network, tag, shown]) mock.mockReset()
  network.mockImplementation(async () => new Response())
  vi.stubGlobal('gtag', tag)
  vi.stubGlobal('ga', undefined)
  vi.spyOn(console, 'error').mockImplementation(shown)

  loadedScripts.length = 0
  vi.spyOn(document.head, 'append').mockImplementation((script) => {
    loadedScripts.push(script as HTMLScriptElement)
  })

  const painted = new Promise<void>((resolve) => {
    paint = resolve
  })
  class SimulatedObserver {
    constructor(private readonly tell: (entries: object) => void) {}
    observe = () => painted.then(() => this.tell({ getEntriesByName: () => [{}] }))
  }
  vi.stubGlobal('PerformanceObserver', SimulatedObserver)
})

/** Loads the module as a page does before it has drawn anything. */
async function start(keys = KEYS) {
  for (const [key, value] of Object.entries(keys)) vi.stubEnv(key, value)
  vi.resetModules()
  const module = await import('./logError')
  onTestFinished(() => window.removeEventListener('error', module.reportUncaughtError))
  return module
}

/** The first `count` events that have reached the error-reporting service, whose client has to load first. */
const receivedEvents = (count: number) =>
  waitFor(() => {
    const calls = network.mock.calls.filter(([url]) => url.startsWith('https://reports.example/'))
    expect(calls).toHaveLength(count)
    return calls.map(([, { body }]) => JSON.parse(body.split('\n')[2]))
  })

/** What the classic analytics client finds in its queue once its script has loaded. */
const queuedCommands = () => (window.ga as unknown as { q: unknown[][] }).q

const expectFatal = (description: string, error: unknown) => {
  expect(queuedCommands().at(-1)).toEqual([
    'send',
    'exception',
    { exDescription: description, exFatal: true },
  ])
  expect(tag).toHaveBeenLastCalledWith('event', 'exception', { description, fatal: true })
  expect(shown).toHaveBeenCalledExactlyOnceWith(error)
}

it.each([
  ['an error object', new TypeError('gone'), '{}', 'TypeError', 'gone'],
  ['a text', 'say "no"', '"say \\"no\\""', 'Graphql-envError', 'say "no"'],
  [
    'an error of GraphQL',
    { message: 'No', path: ['me'] },
    '{"message":"No","path":["me"]}',
    'Graphql-envError',
    'No',
  ],
  [
    'an error of the backend',
    { message: 'No', extensions: { display: true, code: 7 } },
    '{"message":"No","extensions":{"display":true,"code":7}}',
    'Graphql-envError',
    'No',
  ],
  [
    'an answer that lacks a part',
    { source: { data: { me: { home: 'Mill Lane' } }, errors: [{ message: 'No' }] } },
    '{"source":{"errors":[{"message":"No"}]}}',
    'Error',
    'Unknown',
  ],
  ['another object', { message: 'No' }, '{"message":"No"}', 'Error', 'Unknown'],
  ['nothing', undefined, 'undefined', 'Error', 'Unknown'],
])('reports %s everywhere', async (_, error, json, type, value) => {
  const { logError } = await start()
  logError('load', 'fetch', 'graphql-env', error, true, undefined, { tries: 2 })
  paint()

  const description = `error load during fetch() in graphql-env: ${json}`
  expectFatal(description, error)
  const [event] = await receivedEvents(1)
  expect(event).toMatchObject({
    exception: { values: [{ type, value }] },
    tags: { action: 'load', method: 'fetch', file: 'graphql-env', interopVersion: 'standalone' },
    contexts: { errorContext: { tries: 2 } },
    environment: 'production',
    release: '2026.42.1',
  })
})

const cycle: { self?: object } = {}
cycle.self = cycle
const trap = {
  get message() {
    throw new Error('trapped')
  },
}

it.each([
  ['a structure that refers to itself', cycle, ['Unknown']],
  ['an object that throws when it is read', trap, ['trapped', 'Unknown']],
  ['a symbol', Symbol('s'), ['Unknown']],
  ['a frozen error', Object.freeze(new Error('frozen')), [expect.stringContaining('name'), 'frozen']],
])('reports %s without throwing', async (_, error, messages) => {
  const { logError } = await start()
  logError('load', 'fetch', 'chat', error, false, 'QueryError')
  paint()
  const events = await receivedEvents(messages.length)
  expect(events.map((event) => event.exception.values[0].value)).toEqual(messages)
  expect(shown).toHaveBeenCalledOnce()
  expect(tag).toHaveBeenCalledWith('event', 'exception', expect.anything())
})

it('reports nothing that was cancelled', async () => {
  const { logError } = await start()
  logError('load', 'fetch', 'chat', new DOMException('The session has ended', 'AbortError'))
  expect(shown).not.toHaveBeenCalled()
  expect(tag).not.toHaveBeenCalledWith('event', 'exception', expect.anything())
})

it('reports an error from an unnamed file, and the missing name as well', async () => {
  const { logError } = await start()
  logError('load', 'fetch', undefined as never, 'gone')
  paint()
  const events = await receivedEvents(2)
  expect(events.map((event) => event.exception.values[0].type)).toEqual(['TypeError', 'Error'])
})

it('keeps reports until the first paint, and sends them in order with their user', async () => {
  const { logError } = await start()
  const { setErrorReportUser } = await import('./errorReports')
  const { setClientInfoSource } = await import('./clientInfoSource')
  setErrorReportUser({ id: 'ada' })
  logError('load', 'fetch', 'chat', 'first', false, 'QueryError')
  setErrorReportUser(null)
  logError('load', 'fetch', 'chat', 'second')
  setClientInfoSource(() => ({ InteropVersion: 8 }))
  await new Promise((resolve) => setTimeout(resolve, 50))
  expect([network.mock.calls, loadedScripts]).toEqual([[], []])

  paint()
  expect(await receivedEvents(2)).toMatchObject([
    { exception: { values: [{ type: 'QueryError', value: 'first' }] }, user: { id: 'ada' } },
    { exception: { values: [{ type: 'ChatError', value: 'second' }] }, tags: { interopVersion: '8' } },
  ])
  expect((await receivedEvents(2))[1]).not.toHaveProperty('user')
  expect(loadedScripts.map(({ src }) => src)).toEqual(['https://www.google-analytics.com/analytics.js'])
})

it('tells analytics the version, and gives up on them if their script is blocked', async () => {
  const { logError } = await start()
  expect(queuedCommands()).toEqual([
    ['create', 'UA-12345678-90', 'auto'],
    ['set', 'location', window.location.href],
    ['set', 'dimension3', '"2026.42.1"'],
  ])
  paint()
  await vi.waitFor(() => expect(loadedScripts).toHaveLength(1))
  loadedScripts[0]!.dispatchEvent(new Event('error'))
  logError('load', 'fetch', 'chat', 'gone')
  expect(window.ga).toBeUndefined()
})

it('only logs to the console without keys, and neither loads nor keeps anything', async () => {
  const { logError } = await start({ QUILLMAR_APP_SENTRY_DSN_KEY: '', QUILLMAR_APP_GOOGLE_ANALYTICS_KEY: '' })
  vi.stubGlobal('gtag', undefined)
  paint()
  logError('load', 'fetch', 'chat', 'gone')
  await new Promise((resolve) => setTimeout(resolve, 50))
  expect(shown).toHaveBeenCalledExactlyOnceWith('gone')
  expect([network.mock.calls, loadedScripts, window.ga]).toEqual([[], [], undefined])
})

it('reports an uncaught error as fatal', async () => {
  await start()
  const error = new RangeError('too far')
  window.dispatchEvent(new ErrorEvent('error', { error }))
  paint()
  const description = 'uncaught error: {}'
  expectFatal(description, error)
  const [event] = await receivedEvents(1)
  expect(event).toMatchObject({ exception: { values: [{ type: 'RangeError', value: 'too far' }] } })
  expect(event).not.toHaveProperty('tags')
})

it('ignores what browsers say about observed sizes that change again', async () => {
  await start()
  tag.mockClear()
  for (const end of ['completed with undelivered notifications.', 'limit exceeded']) {
    window.dispatchEvent(new ErrorEvent('error', { message: `ResizeObserver loop ${end}` }))
  }
  paint()
  await new Promise((resolve) => setTimeout(resolve, 50))
  expect([shown.mock.calls, tag.mock.calls, network.mock.calls]).toEqual([[], [], []])
})

it('reveals neither tokens nor the names in labels', async () => {
  window.history.replaceState(null, '', '/callback?code=SECRET&tab=1#/next?state=SECRET')
  onTestFinished(() => window.history.replaceState(null, '', '/'))
  const url = '/auth/refresh?token=SECRET'
  const request = { url, headers: { Authorization: 'Bearer SECRET' } }
  const response = { status: 500, headers: { 'X-Csrf-Token': 'SECRET' }, data: { reason: 'down' } }
  const fail = () =>
    Object.assign(new Error(`No answer from ${url}`), { request, response, path: '/auth/refresh' })

  const { logError } = await start()
  logError('refresh', 'fetch', 'session', fail(), false, undefined, { request, response })
  window.dispatchEvent(new ErrorEvent('error', { error: { ...request, response } }))
  paint()
  await receivedEvents(2)
  await fetch(url, request)
  const button = document.body.appendChild(document.createElement('button'))
  button.setAttribute('aria-label', 'Write to "SECRET"')
  button.title = 'SECRET'
  button.click()
  logError('refresh', 'fetch', 'session', fail())

  const events = await receivedEvents(3)
  const outputs = { console: shown.mock.calls, tag: tag.mock.calls, classic: queuedCommands(), events }
  for (const output of Object.values(outputs)) {
    const text = inspect(output, { depth: null, maxStringLength: null })
    expect(text).not.toContain('SECRET')
    expect(text).toMatch(/status"?: ?500/)
  }
  expect(events[2].request).toEqual({
    url: `${window.location.origin}/callback?code=***&tab=1#/next?state=***`,
  })
  expect(events[2].breadcrumbs.slice(-2)).toMatchObject([
    { category: 'fetch' },
    { category: 'ui.click', message: 'body > button' },
  ])
})
