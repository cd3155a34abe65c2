import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import {
  installSimulatedPhone,
  type PhoneArrangement,
} from '../../../backend/simulated/phone/installSimulatedPhone'
import { startBackend } from '../../../testing/startBackend'

beforeEach(() => vi.resetModules())
afterEach(() => window.simulatedPhone?.remove())

async function startPhone(arrangement: PhoneArrangement = {}) {
  const { control } = startBackend()
  installSimulatedPhone(window, 'ios', arrangement)
  const lastQuery = () => Object.fromEntries(new URL(control.received.at(-1)!.path, 'http://x').searchParams)
  return { control, lastQuery, ...(await import('./sharedLogin')) }
}

const LOGIN = {
  AuthProviderId: 'google',
  RawLoginTokenBase64: btoa('a+b/c=&d?é#'),
  AccountName: 'Zoë & Ian+1 = 100%',
  CreatedByAppKey: 'mrl',
}

it('finds the login that a game has left on the phone, and its game', async () => {
  const { getSharedLoginToken, getSharedLoginTokenGame } = await startPhone({ sharedLogin: 'known' })
  const login = await getSharedLoginToken()
  expect(login).toMatchObject({ AuthProviderId: 'google', AccountName: 'known@players.example' })
  expect(getSharedLoginTokenGame(login!)).toBe('Morletta')
  expect(getSharedLoginTokenGame({ ...login!, CreatedByAppKey: 'unheard' })).toBe('')
  window.simulatedPhone!.arrange({ sharedLogin: 'none' })
  expect(await getSharedLoginToken()).toBeNull()
})

it('passes everything to the backend unchanged', async () => {
  const { control, lastQuery, validateSharedLoginToken, loginWithSharedLoginToken } = await startPhone()
  const { OnboardingStore } = await import('@/core/storage/OnboardingStore')
  await OnboardingStore.loaded
  const answer = { validToken: true, jolAccountId: 'ada', hasQuillmarAccount: true }
  control.answer('/auth/shared_login/validate', { body: answer })
  expect(await validateSharedLoginToken(LOGIN)).toEqual(answer)
  const identity = { token: 'a+b/c=&d?é#', deviceId: 'simulated-phone' }
  expect(lastQuery()).toEqual(identity)

  control.answer('/auth/shared_login/login', { times: 2, body: { token: 'x' } })
  expect(await loginWithSharedLoginToken(LOGIN)).toEqual({ token: 'x' })
  expect(lastQuery()).toEqual({ ...identity, email: LOGIN.AccountName, birthday: 'null' })

  vi.stubEnv('QUILLMAR_APP_MOCK_DEVICE_ID', 'mock')
  OnboardingStore.set('initialLaunchBirthday', '1990-05-04T00:00:00.000Z')
  await loginWithSharedLoginToken(LOGIN)
  expect(lastQuery()).toMatchObject({ deviceId: 'mock', birthday: '1990-05-04T00:00:00.000Z' })
})

it('does not ask the backend about the login of an unknown provider', async () => {
  const { control, validateSharedLoginToken } = await startPhone()
  expect(await validateSharedLoginToken({ ...LOGIN, AuthProviderId: 'device' })).toEqual({
    validToken: false,
    jolAccountId: '',
    hasQuillmarAccount: false,
  })
  expect(control.received).toEqual([])
})
