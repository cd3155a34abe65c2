import { afterEach, expect, it, vi } from 'vitest'
import { installSimulatedGame } from '../../../backend/simulated/game/installSimulatedGame'
import { installSimulatedPhone } from '../../../backend/simulated/phone/installSimulatedPhone'
import { startBackend } from '../../../testing/startBackend'
import { signInMark } from './signInMark'

afterEach(() => {
  window.simulatedPhone?.remove()
  window.simulatedGame?.remove()
})

const state = encodeURIComponent(btoa('{"CsrfToken":"c+/="}'))

/** Opens the app as a sign-in page does. Returns the address right after the call, before the tokens are stored. */
async function arriveAt(address: string) {
  window.history.replaceState(null, '', window.location.origin + address)
  vi.resetModules()
  const { takeTokensFromAddress } = await import('./takeTokensFromAddress')
  const taken = takeTokensFromAddress()
  const seen = window.location.href.slice(window.location.origin.length)
  await taken
  return seen
}

const readStored = () =>
  ['csrfToken', 'sessionToken', 'loginMethod'].map((key) => localStorage.getItem(`CapacitorStorage.${key}`))

/** The tokens come from a sign-in page to which the app has led, except where a test says otherwise. */
const arriveFromSignIn = (address: string) => {
  signInMark.leave()
  return arriveAt(address)
}

it.each([
  [
    `/clubs?token=s&state=${state}&loginProvider=google&utm_source=a%20b`,
    '/clubs?utm_source=a%20b',
    'google',
  ],
  [`/?state=${state}&token=s`, '/', ''],
  [`/public/meetup/7?a=1&token=s&state=${state}&loginProvider=apple`, '/public/meetup/7?a=1', 'apple'],
  [`//clubs?token=s&state=${state}&loginProvider=google`, '/clubs', 'google'],
])('takes the tokens out of %s before anybody else sees them', async (address, rest, loginMethod) => {
  expect(await arriveFromSignIn(address)).toBe(rest)
  expect(readStored()).toEqual(['c+/=', 's', loginMethod])
})

interface Arrival {
  /** Whose session is over. */
  isOver?: string
  isInGame?: boolean
  signsIn?: boolean
}

it.each([
  ['is asked first when a link brings Bruno’s session', {}, ['ada', 'Bruno Okafor']],
  ['stays herself when that is over', { isOver: 'bruno' }, ['ada', undefined]],
  ['is also asked first when her own session is over', { isOver: 'ada' }, [undefined, 'Bruno Okafor']],
  ['becomes Bruno when a game signs her in', { isOver: 'ada', isInGame: true }, ['bruno', undefined]],
  ['becomes Bruno when she comes from a sign-in page', { signsIn: true }, ['bruno', undefined]],
])('Ada %s', async (_, { isOver, isInGame, signsIn }: Arrival, outcome) => {
  const backend = startBackend()
  const { sessionToken, csrfToken } = backend.control.openSession('bruno')
  if (isOver) backend.control.endSessions(isOver)
  if (signsIn) signInMark.leave()
  const state = encodeURIComponent(btoa(JSON.stringify({ CsrfToken: csrfToken })))
  if (isInGame) installSimulatedGame(window, 'MRL')
  await arriveAt(`/${window.location.search || '?'}&token=${sessionToken}&state=${state}`)
  const { getOfferedSession } = await import('./takeTokensFromAddress')
  const { httpPost } = await import('@/core/http/httpClient')
  const answer = await httpPost<{ data: { me: { id: string } } }>('/graphql', {
    query: '{ me { id } }',
  }).catch(() => null)
  expect([answer?.data.me.id, getOfferedSession()?.accountName]).toEqual(outcome)
})

it('a sign-in page that somebody has left does not vouch for later links', async () => {
  signInMark.leave()
  await arriveAt('/')
  expect(signInMark.take()).toBe(false)
})

it('reads a state whose plus signs nobody has encoded', async () => {
  const raw = btoa('{"CsrfToken":"~~>~~>"}')
  expect(raw).toContain('+')
  await arriveFromSignIn(`/?token=s&state=${raw}`)
  expect(readStored()[0]).toBe('~~>~~>')
})

it.each([
  ['has no state', '/?token=s'],
  ['ends a sign-in in a window of its own', `/public/oauth/success?token=s&state=${state}`],
])('leaves an address alone that %s', async (_, address) => {
  expect(await arriveAt(address)).toBe(address)
  expect(readStored()).toEqual([null, null, null])
})

it('reports a state that it can’t read, without its text', async () => {
  const report = vi.spyOn(console, 'error').mockReturnValue()
  const address = `/?token=s&state=${btoa('secret')}`
  expect(await arriveAt(address)).toBe(address)
  expect(readStored()).toEqual([null, null, null])
  expect(String(report.mock.lastCall)).toBe('Error: The state is not readable')
})

it('leaves the phone app’s addresses to its links', async () => {
  installSimulatedPhone(window, 'ios')
  const address = `/?token=s&state=${state}`
  expect(await arriveAt(address)).toBe(address)
})
