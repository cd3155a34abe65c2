// @vitest-environment node
import { expect, it } from 'vitest'
import { createBackend } from '../../createBackend'
import { sendOperation } from '../../graphql/sendOperation'

const HOME = 'http://localhost:8100'

const open = (backend = createBackend(), redirectUrl = `${HOME}/clubs?utm_source=a#top`, person?: string) => {
  const address = `${HOME}/auth/facebook/login?isWeb=true&redirectUrl=${encodeURIComponent(redirectUrl)}`
  const choice = person && { method: 'POST', body: new URLSearchParams({ person }) }
  return backend.fetch(new Request(address, choice || {})) as Promise<Response>
}

const choose = async (person: string, backend = createBackend()) => {
  const response = await open(backend, undefined, person)
  const { searchParams, pathname, hash } = new URL(response.headers.get('Location')!)
  return { pathname, hash, keys: Object.fromEntries(searchParams) }
}

it('offers the made-up people, the default one first, with their names as text', async () => {
  const backend = createBackend()
  backend.data.accounts.people[1]!.displayName = '<b>Bruno'
  const page = await (await open(backend)).text()
  expect(page).toContain('Sign in with Facebook')
  expect(page).toContain('&lt;b&gt;Bruno')
  expect([...page.matchAll(/name="person" value="(\w+)"/g)].map(([, id]) => id).slice(0, 3)).toEqual([
    'ada',
    'bruno',
    'cleo',
  ])
})

it('leads back with the tokens of a session, and keeps the rest of the address', async () => {
  const backend = createBackend()
  const { pathname, hash, keys } = await choose('bruno', backend)
  expect([pathname, hash]).toEqual(['/clubs', '#top'])
  expect(keys).toMatchObject({ utm_source: 'a', loginProvider: 'facebook' })
  const headers = {
    Authorization: `Bearer ${keys.token}`,
    'X-Csrf-Token': JSON.parse(atob(keys.state!)).CsrfToken,
  }
  expect((await sendOperation(backend, '{ me { id } }', {}, { headers })).data).toEqual({
    me: { id: 'bruno' },
  })
})

it.each([
  ['hana', { isPermanentBan: 'true', reasons: 'SPAM,HATEFUL_CONTENT', hasAppealed: 'false' }],
  [
    'ivo',
    {
      isSuspended: expect.stringMatching(/^\d{10}$/),
      reasons: 'BULLYING_AND_HARASSMENT',
      hasAppealed: 'true',
    },
  ],
  ['kofi', { errorCode: 'unauthorized' }],
])('says in the address why %s may not sign in', async (person, reason) => {
  expect((await choose(person)).keys).toEqual({ utm_source: 'a', ...reason })
})

it('leads back to a release that somebody is trying out beside it', async () => {
  const response = await open(undefined, 'http://localhost:4173/clubs', 'ada')
  expect(response.headers.get('Location')).toMatch(/^http:\/\/localhost:4173\/clubs\?token=/)
})

it.each(['https://evil.example/', '//evil.example', 'quillmar://', 'http://'])(
  'hands no session to %s',
  async (redirectUrl) => {
    expect((await open(undefined, redirectUrl, 'ada')).status).toBe(400)
  },
)
