// @vitest-environment node
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { request } from 'node:http'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { afterAll, beforeAll, describe, expect, it } from 'vitest'
import { createBackend } from './createBackend'
import { type Site, serve } from './serve'
import type { PageScript } from './site/PageScript'

const app = mkdtempSync(join(tmpdir(), 'quillmar-app-'))
mkdirSync(join(app, 'assets'))
writeFileSync(join(app, 'index.html'), '<head></head><h1>Quillmar</h1>')
writeFileSync(join(app, 'assets/main.js'), 'main()'.repeat(1000))
writeFileSync(join(app, 'assets/cheer.mp3'), 'Hooray')

const backend = createBackend()
const greeting: PageScript = {
  addTo: (html) => html.replace('</head>', '<script src="/greeting.js"></script></head>'),
  fetch: ({ url }) => (url.endsWith('/greeting.js') ? new Response('alert("Hello")') : null),
}
let site: Site

beforeAll(async () => {
  site = await serve(backend, { app, pageScript: greeting, isCompressed: true })
})
afterAll(async () => {
  await site.close()
  rmSync(app, { recursive: true })
})

/** Like `fetch`, but sends the path and every header as they are. */
const send = (path: string, headers: Record<string, string> = {}, method = 'GET', body = '') =>
  new Promise<{ status?: number; headers: object; body: string }>((answered, failed) => {
    const call = request(site.origin, { path, headers, method }, async (response) => {
      const chunks = await response.toArray()
      answered({
        status: response.statusCode,
        headers: response.headers,
        body: Buffer.concat(chunks).toString(),
      })
    })
    call.on('error', failed).end(body)
  })

describe('the site', () => {
  it.each([
    ['/', 200],
    ['/clubs/5?tab=1', 200],
    ['/assets/main.js', 200],
    ['/assets/cheer.mp3', 200],
    ['/assets/old.js', 404],
    ['/index.html', 404],
    ['/assets', 200],
    ['/%2e%2e/package.json', 404],
    ['/%E0%A4%A', 400],
    ['/assets/%00.js', 404],
  ])('answers %s with %i', async (path, status) => {
    expect((await send(path)).status).toBe(status)
  })

  it('serves the page to people who open an address, but not to scripts', async () => {
    expect((await send('/no/such/endpoint', { 'Sec-Fetch-Dest': 'empty' })).status).toBe(404)
    expect((await send('/people/ada.fernsby', { 'Sec-Fetch-Dest': 'document' })).status).toBe(200)
    expect((await send('/clubs', {}, 'POST')).status).toBe(404)
  })

  it('compresses texts for clients that accept it', async () => {
    const zipped = await send('/assets/main.js', { 'Accept-Encoding': 'gzip, br' })
    expect(zipped.headers).toMatchObject({ 'content-encoding': 'br' })
    expect(zipped.body.length).toBeLessThan(200)
    expect(await (await fetch(`${site.origin}/assets/main.js`)).text()).toHaveLength(6000)
  })

  it('keeps running after a request that breaks off or makes no sense', async () => {
    const breaksOff = new AbortController()
    const path = '/config/standalone_settings.json'
    backend.control.answer(path, { never: true })
    const hanging = fetch(site.origin + path, { signal: breaksOff.signal }).catch(String)
    await expect.poll(() => backend.control.getReceived(path)).toHaveLength(1)
    breaksOff.abort()
    expect(await hanging).toContain('abort')
    expect((await send('/', { Host: 'a b' })).status).toBe(400)
    expect((await send('/graphql', {}, 'POST', '{')).status).toBe(400)
    expect(await send('/', {}, 'HEAD')).toMatchObject({ status: 200, body: '' })
  })

  it('lets pages from other origins read the backend’s responses, including refusals', async () => {
    const headers = { 'access-control-allow-origin': '*', 'access-control-expose-headers': 'Date' }
    expect(await send('/graphql', {}, 'POST', '{')).toMatchObject({ status: 400, headers })
    const asked = await send('/graphql', { 'Access-Control-Request-Headers': 'x-client-info' }, 'OPTIONS')
    expect(asked.headers).toMatchObject({
      'access-control-allow-headers': expect.stringMatching(/X-Client-Info/),
    })
    expect((await send('/control/received')).headers).not.toHaveProperty('access-control-allow-origin')
  })

  it('adds a script to its pages, and serves it', async () => {
    expect((await send('/')).body).toContain('<script src="/greeting.js"></script></head>')
    expect((await send('/greeting.js')).body).toBe('alert("Hello")')
  })
})

describe('the control API', () => {
  const openSession = (headers = {}) =>
    send('/control/open-session', headers, 'POST', JSON.stringify({ person: 'ada' }))

  it('opens a session and arranges an answer', async () => {
    const { sessionToken, csrfToken } = JSON.parse((await openSession()).body)
    const ask = () =>
      fetch(`${site.origin}/graphql`, {
        method: 'POST',
        headers: { Authorization: `Bearer ${sessionToken}`, 'X-Csrf-Token': csrfToken },
        body: '{"query": "query Who { me { id } }"}',
      })
    expect(await (await ask()).json()).toEqual({ data: { me: { id: 'ada' } } })
    await send('/control/answer', {}, 'POST', '{ "name": "Who", "status": 503 }')
    expect((await ask()).status).toBe(503)
    expect(JSON.parse((await send('/control/received')).body).at(-1)).toMatchObject({ name: 'Who' })
  })

  it('changes people and settings, and says what it does not know', async () => {
    const change = (endpoint: string, changes: object) =>
      send(`/control/${endpoint}`, {}, 'POST', JSON.stringify(changes))
    expect((await change('change-person', { person: 'bruno', ban: {} })).status).toBe(204)
    expect(backend.data.accounts.people.find(({ id }) => id === 'bruno')).toMatchObject({ ban: {} })
    expect((await change('change-settings', { minFrontendVersion: '9.0.0' })).status).toBe(204)
    expect((await send('/config/standalone_settings.json')).body).toContain('9.0.0')
    expect(await change('change-settings', { version: '9' })).toMatchObject({
      status: 400,
      body: expect.stringContaining('version'),
    })
  })

  it.each([
    ['a foreign page', { Origin: 'https://evil.example' }],
    ['a page of another port', { Origin: 'http://localhost:4173', 'Sec-Fetch-Site': 'same-site' }],
    ['a foreign page’s picture or script', { 'Sec-Fetch-Site': 'cross-site' }],
    ['a foreign name for this machine', { Host: 'evil.example' }],
  ])('stays shut for %s', async (_, headers) => {
    expect((await openSession(headers)).status).toBe(403)
  })
})

it('ends hanging calls when it closes', async () => {
  const backend = createBackend()
  const site = await serve(backend, { app })
  backend.control.answer('/config/standalone_settings.json', { never: true })
  const hanging = fetch(`${site.origin}/config/standalone_settings.json`)
  setTimeout(site.close, 20)
  await expect(hanging).rejects.toThrow('fetch failed')
})
