// @vitest-environment node
import { describe, expect, it } from 'vitest'
import { findPlayer } from './accounts/sign-in/findPlayer'
import { createBackend } from './createBackend'
import { sendOperation } from './graphql/sendOperation'

const WHO = '{ me { id } }'

describe('a caller', () => {
  const backend = createBackend()
  const web = backend.control.openSession('ada')
  const phone = backend.control.openSession('bruno', 'phone')
  const bearer = ({ sessionToken }: { sessionToken: string }) => ({ Authorization: `Bearer ${sessionToken}` })
  const tokens = { ...bearer(web), 'X-Csrf-Token': web.csrfToken }

  it.each([
    ['without a token is nobody', {}, 200, { me: null }],
    ['is known by the session', tokens, 200, { me: { id: 'ada' } }],
    ['on the phone needs no CSRF token', bearer(phone), 200, { me: { id: 'bruno' } }],
    ['of a session that has ended is turned away', bearer({ sessionToken: 'old' }), 401, undefined],
    ['in a browser needs the CSRF token', bearer(web), 403, undefined],
  ])('%s', async (_, headers, status, data) => {
    expect(await sendOperation(backend, WHO, {}, { headers })).toMatchObject({
      status,
      ...(data && { data }),
    })
  })

  it('needs no session at the public endpoint', async () => {
    const query = '{ clientSetting { logLevel } }'
    const headers = bearer({ sessionToken: 'old' })
    expect(await sendOperation(backend, query, {}, { headers, path: '/public/graphql' })).toMatchObject({
      status: 200,
      data: { clientSetting: { logLevel: 'error' } },
    })
  })
})

describe('a request that makes no sense', () => {
  const TRACK =
    'mutation Track($input: TrackClientActionInput!) { trackClientAction(input: $input) { success } }'
  const file = new File(['x'], 'x.png')
  const post = (body: string | Record<string, string | File>) => {
    const form = new FormData()
    if (typeof body !== 'string') for (const [name, part] of Object.entries(body)) form.append(name, part)
    const request = { method: 'POST', body: typeof body === 'string' ? body : form }
    return createBackend().fetch(new Request('http://localhost/graphql', request))
  }

  it.each([
    ['broken JSON', '{"query"'],
    ['no operation', '{}'],
    ['broken GraphQL', '{"query": "{ me "}'],
    ['an unknown field', '{"query": "{ you }"}'],
    ['a missing variable', JSON.stringify({ query: TRACK })],
    ['variables that are not an object', JSON.stringify({ query: WHO, variables: 'x' })],
    ['a form without a map', { operations: '{"query": "{ me { id } }"}' }],
    ['a file that is missing', { operations: '{"variables": {"a": null}}', map: '{"0": ["variables.a"]}' }],
    [
      'a file that nobody asked for',
      { operations: '{"variables": {}}', map: '{"0": ["variables.a"]}', 0: file },
    ],
  ])('is refused with the reason: %s', async (_, body) => {
    const response = await post(body)
    expect(response!.status).toBe(400)
    expect((await response!.json()).errors[0].message).toEqual(expect.any(String))
  })
})

it.each([
  ['a page of negative size', '{ me { dmChannelsConnection(first: -5) { edges { cursor } } } }'],
  [
    'a place that is not on earth',
    'mutation { locationHeartbeat(input: { location: "[999, 999]" }) { success } }',
  ],
  [
    'a box with a corner that is not on earth',
    `{ realityChannelsInLatLngBounds(input: { bounds: { sw: { lat: 0, lng: 0 }, ne: { lat: 91, lng: 0 } } }) { id } }`,
  ],
])('refuses %s', async (_, query) => {
  const { errors } = await sendOperation(createBackend(), query, {}, { as: 'ada' })
  expect(errors).toHaveLength(1)
})

it('shares nothing with another backend', async () => {
  const [one, other] = [createBackend(), createBackend()]
  one.data.accounts.people[0]!.displayName = 'Ada Lovely'
  expect(other.data.accounts.people[0]!.displayName).toBe('Ada Fernsby')
  const { sessionToken } = one.control.openSession('ada')
  expect(
    (await sendOperation(other, WHO, {}, { headers: { Authorization: `Bearer ${sessionToken}` } })).status,
  ).toBe(401)
})

it('keeps the sessions of a previous backend, including those of accounts that were created there', async () => {
  const former = createBackend()
  findPlayer(former.data.accounts, 'player-12')
  const { sessionToken } = former.control.openSession('player-12', 'phone')
  const next = createBackend(former.data.accounts.sessions)
  const headers = { Authorization: `Bearer ${sessionToken}` }
  expect((await sendOperation(next, WHO, {}, { headers })).data).toEqual({ me: { id: 'player-12' } })
})

it('serves the settings that clients read before anybody signs in', async () => {
  const backend = createBackend()
  backend.control.changeSettings({ minFrontendVersion: '3.0.0' })
  const response = await backend.fetch(new Request('http://localhost/config/standalone_settings.json'))
  expect(await response!.json()).toMatchObject({ minFrontendVersion: '3.0.0', exposedFeatureFlags: {} })
})
