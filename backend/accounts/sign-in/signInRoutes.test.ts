// @vitest-environment node
import { expect, it } from 'vitest'
import { type Backend, createBackend } from '../../createBackend'
import { sendMutation } from '../../graphql/sendMutation'
import { sendOperation } from '../../graphql/sendOperation'
import type { Phone } from '../../simulated/phone/Phone'
import { createPhoneState } from '../../simulated/phone/PhoneState'
import { OAuth } from '../../simulated/phone/plugins/OAuth'

async function get(backend: Backend, path: string, query: Record<string, string>) {
  const response = await backend.fetch(new Request(`http://localhost${path}?${new URLSearchParams(query)}`))
  const body = await response!.text()
  return { status: response!.status, body: body.startsWith('{') ? JSON.parse(body) : body }
}

const whoHas = async (backend: Backend, token: string) =>
  (await sendOperation(backend, '{ me { id } }', {}, { headers: { Authorization: `Bearer ${token}` } })).data
    .me.id

const state = btoa('{"birthday":"1990-05-04T00:00:00.000Z","showRedirectSplash":false}')
const CODE = { code: 'simulated-google-code', state, isStandalone: 'true' }
const SHARED = {
  token: 'simulated-known-player',
  deviceId: 'x',
  email: 'known@players.example',
  birthday: 'null',
}

it.each([
  ['/auth/google/callback', 'google', '', 'ada'],
  ['/auth/facebook/standalone_callback', 'facebook', 'bruno', 'bruno'],
  ['/auth/apple/callback', 'apple', '', 'ada'],
  ['/auth/apple/code_callback', 'apple', 'somebody-new', 'somebody-new'],
])('%s signs in the person from the phone’s %s sign-in: "%s"', async (path, provider, signInAs, person) => {
  const phone = { platform: 'ios', state: { ...createPhoneState(), signInAs } } as Phone
  const { authCode } = OAuth(phone).signIn({ provider })
  const backend = createBackend()
  const { body } = await get(backend, path, { ...CODE, code: authCode })
  expect(await whoHas(backend, body.token)).toBe(person)
})

it('gives a new player an account with the name that they choose, which a game’s login also opens', async () => {
  const backend = createBackend()
  const login = { ...SHARED, token: 'simulated-new-player' }
  const validate = async () => (await get(backend, '/auth/shared_login/validate', login)).body
  expect(await validate()).toEqual({ validToken: true, jolAccountId: '', hasQuillmarAccount: false })
  const { body } = await get(backend, '/auth/shared_login/login', login)
  const id = await whoHas(backend, body.token)
  expect(await validate()).toEqual({ validToken: true, jolAccountId: id, hasQuillmarAccount: true })

  const { me } = await sendMutation(
    backend,
    id,
    'setOrvendaId',
    { orvendaId: 'Wanderer' },
    'me { displayName }',
  )
  expect(me.displayName).toBe('Wanderer')
})

it('exchanges a valid session for a new one', async () => {
  const backend = createBackend()
  const t = backend.control.openSession('bruno').sessionToken
  const { body: renewed } = await get(backend, '/auth/refresh_token', { provider: 'google', t })
  expect(await whoHas(backend, renewed.token)).toBe('bruno')
  const { body: embedded } = await get(backend, '/embed/token_signin', { t })
  expect(await whoHas(backend, embedded.LoginToken)).toBe('bruno')
})

it.each([
  ['hana', 'banned:SPAM,HATEFUL_CONTENT;hasappealed:false'],
  ['ivo', expect.stringMatching(/^suspended:\d{10};reasons:BULLYING_AND_HARASSMENT;hasappealed:true$/)],
  ['kofi', 'Access is currently limited'],
])('says why %s may not sign in', async (person, body) => {
  const code = `simulated-google-code-${person}`
  expect(await get(createBackend(), '/auth/google/callback', { ...CODE, code })).toEqual({
    status: 403,
    body,
  })
})

it.each([
  ['another provider’s code', '/auth/apple/callback', CODE, 400],
  ['a missing parameter', '/auth/google/callback', { ...CODE, isStandalone: '' }, 400],
  ['a state of another form', '/auth/google/callback', { ...CODE, state: 'x' }, 400],
  ['a birthday that is not a date', '/auth/shared_login/login', { ...SHARED, birthday: 'May' }, 400],
  ['a login that no game has issued', '/auth/shared_login/login', { ...SHARED, token: 'x' }, 400],
  ['a session that has ended', '/auth/refresh_token', { provider: 'google', t: 'old' }, 401],
])('refuses %s', async (_, path, query, status) => {
  expect((await get(createBackend(), path, query)).status).toBe(status)
})
