import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import {
  installSimulatedPhone,
  type PhoneArrangement,
} from '../../../backend/simulated/phone/installSimulatedPhone'
import { startBackend } from '../../../testing/startBackend'

const HOUR_MS = 3_600_000

beforeEach(() => vi.resetModules())
afterEach(() => window.simulatedPhone?.remove())

/** The phone app as it starts, some hours after Bruno's session was saved. */
async function startPhone(hours: number, loginMethod = 'google', arrangement: PhoneArrangement = {}) {
  const backend = startBackend()
  const { sessionToken } = backend.control.openSession('bruno', 'phone')
  const tokenSavedAt = String(Date.now() - hours * HOUR_MS)
  const preferences = { sessionToken, csrfToken: '', loginMethod, tokenSavedAt }
  localStorage.setItem('lastPersonId', 'bruno')
  const { state } = installSimulatedPhone(window, 'android', { ...arrangement, preferences })
  const asked = () => backend.control.received.map(({ name }) => name)
  return { backend, asked, sessionToken, stored: state.preferences, ...(await import('./renewSession')) }
}

it('keeps a session that was saved 23 hours ago', async () => {
  const { refreshSession, asked } = await startPhone(23)
  expect(await refreshSession()).toBe('success')
  expect(asked()).toEqual([])
})

it.each([
  ['google', ['/auth/refresh_token']],
  ['shared_login', ['/auth/shared_login/validate', '/auth/shared_login/login']],
])('renews a session of "%s" that was saved 25 hours ago', async (loginMethod, paths) => {
  const { refreshSession, asked, sessionToken, stored } = await startPhone(25, loginMethod, {
    sharedLogin: 'known',
  })
  const start = Date.now()
  expect(await refreshSession()).toBe('success')
  expect(asked()).toEqual(paths)
  expect(stored).toMatchObject({ csrfToken: '', loginMethod })
  expect(stored.sessionToken).not.toBe(sessionToken)
  expect(Number(stored.tokenSavedAt)).toBeGreaterThanOrEqual(start)
})

it('keeps the old session if it gets no new one', async () => {
  const { refreshSession, backend, sessionToken, stored } = await startPhone(25)
  for (const answer of [{ status: 500 }, { body: {} }, { body: '' }]) {
    backend.control.answer('/auth/refresh_token', answer)
    expect(await refreshSession()).toBe('failed')
  }
  expect(stored.sessionToken).toBe(sessionToken)
  stored.loginMethod = 'shared_login'
  expect(await refreshSession(), 'no game has left a login').toBe('failed')
})

it.each([
  ['ada', 'known'],
  ['', 'new'],
] as const)('does not sign “%s” in as the person who now plays a game there', async (id, sharedLogin) => {
  const { refreshSession, sessionToken, stored } = await startPhone(25, 'shared_login', { sharedLogin })
  localStorage.setItem('lastPersonId', id)
  expect(await refreshSession()).toBe('failed')
  expect(stored.sessionToken).toBe(sessionToken)
})

it('keeps somebody logged out who has logged out during the renewal', async () => {
  const { refreshSession, performEmbedLogin, backend, stored } = await startPhone(25)
  const { storedSession } = await import('@/core/session/storedSession')
  for (const [path, renew] of [
    ['/auth/refresh_token', refreshSession],
    ['/embed/token_signin', performEmbedLogin],
  ] as const) {
    const session = { ...stored }
    const release = backend.control.hold(path)
    const renewal = renew()
    await vi.waitFor(() => expect(backend.control.received.at(-1)?.name).toBe(path))
    await storedSession.clear()
    release()
    expect(await renewal).toBe('failed')
    expect(stored).toMatchObject({ sessionToken: '', csrfToken: '', loginMethod: '', tokenSavedAt: '' })
    Object.assign(stored, session)
  }
})

it('exchanges the session inside a game', async () => {
  const { performEmbedLogin, sessionToken, stored } = await startPhone(0, 'apple')
  expect(await performEmbedLogin()).toBe('success')
  expect(stored).toMatchObject({ csrfToken: '', loginMethod: 'apple' })
  expect(stored.sessionToken).not.toBe(sessionToken)
  stored.sessionToken = ''
  expect(await performEmbedLogin()).toBe('failed')
})
