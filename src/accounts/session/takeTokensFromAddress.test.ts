import { afterEach, expect, it, vi } from 'vitest'
import { AppInterop } from '@/core/host/AppInterop'
import { gameVisit } from '@/core/host/gameVisit'
import { installSimulatedGame } from '../../../backend/simulated/game/installSimulatedGame'
import { installSimulatedPhone } from '../../../backend/simulated/phone/installSimulatedPhone'
import { startBackend } from '../../../testing/startBackend'
import { signInMark } from './signInMark'

afterEach(() => {
  window.simulatedPhone?.remove()
  window.simulatedGame?.remove()
  delete window.__QUILLMAR_APP_INTEROP__
  delete window.__QUILLMAR_PLUGIN_INTEROP__
  delete window.CapacitorCustomPlatform
  for (const name of ['pushState', 'replaceState']) Reflect.deleteProperty(window.history, name)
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

/** Opens the app as a sign-in page does that the app itself has opened. */
const arriveFromSignIn = (address: string) => arriveAt(`${address}&signInId=${signInMark.leave()}`)

it.each([
  [
    `/clubs?token=s&state=${state}&loginProvider=google&utm_source=a%20b`,
    '/clubs?utm_source=a%20b',
    'google',
  ],
  [`/?state=${state}&token=s`, '/', ''],
  [`/public/meetup/7?a=1&token=s&state=${state}&loginProvider=apple`, '/public/meetup/7?a=1', 'apple'],
  [`//clubs?token=s&state=${state}&loginProvider=google`, '/clubs', 'google'],
])('takes the tokens out of %s before anything else sees them', async (address, rest, loginMethod) => {
  expect(await arriveFromSignIn(address)).toBe(rest)
  expect(readStored()).toEqual(['c+/=', 's', loginMethod])
})

interface Arrival {
  /** The person whose session is over. */
  isOver?: string
  isInGame?: boolean
  /** She has gone back to the game, which has shown her the same page again, and has tapped something there. */
  isInApp?: boolean
  /** The game has then hidden the page by itself. */
  isHidden?: boolean
  /** A game that has its own bridge objects. */
  hasOwnBridge?: boolean
  /** What else the address says. */
  claim?: string
  signsIn?: boolean
  /** Ada was at a sign-in page, but that is not what sends her here. */
  isLedAway?: boolean
}

it.each([
  ['is asked first when a link brings Bruno’s session', {}, ['ada', '@bruno']],
  ['stays herself when that is over', { isOver: 'bruno' }, ['ada', undefined]],
  ['is also asked first when her own session is over', { isOver: 'ada' }, [undefined, '@bruno']],
  ['becomes Bruno when a game signs her in', { isOver: 'ada', isInGame: true }, ['bruno', undefined]],
  ['becomes Bruno in a game that he plays now', { isInGame: true }, ['bruno', undefined]],
  [
    'is signed out there if his session is refused',
    { isInGame: true, isOver: 'bruno' },
    [undefined, undefined],
  ],
  [
    'is asked first when a link in a game brings Bruno’s session',
    { isInGame: true, isInApp: true },
    ['ada', '@bruno'],
  ],
  [
    'becomes Bruno if he plays after the game has hidden the page',
    { isInGame: true, isInApp: true, isHidden: true },
    ['bruno', undefined],
  ],
  [
    'becomes Bruno when a game with its own bridge signs her in',
    { isOver: 'ada', hasOwnBridge: true },
    ['bruno', undefined],
  ],
  [
    'is asked first when a link only claims to come from a game',
    { isOver: 'ada', claim: '&interopType=unity&embeddedClientInfo={"Game":"MRL"}' },
    [undefined, '@bruno'],
  ],
  ['becomes Bruno when she comes from a sign-in page', { signsIn: true }, ['bruno', undefined]],
  [
    'is asked first when the site behind her tab leads it away from a sign-in page',
    { isOver: 'ada', isLedAway: true, claim: '&signInId=true' },
    [undefined, '@bruno'],
  ],
])('Ada %s', async (_, arrival: Arrival, outcome) => {
  const { isOver, isInGame, isInApp, isHidden, hasOwnBridge, signsIn, isLedAway, claim = '' } = arrival
  if (isInApp) {
    gameVisit.begin()
    AppInterop.logout()
    document.body.click()
    // A link closes the page before it hides it.
    if (!isHidden) window.dispatchEvent(new Event('pagehide'))
    const hidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true)
    document.dispatchEvent(new Event('visibilitychange'))
    hidden.mockRestore()
  }
  const backend = startBackend()
  const { sessionToken, csrfToken } = backend.control.openSession('bruno')
  if (isOver) backend.control.endSessions(isOver)
  const mark = signsIn ? `&signInId=${signInMark.leave()}` : claim
  if (isLedAway) signInMark.leave()
  const state = encodeURIComponent(btoa(JSON.stringify({ CsrfToken: csrfToken })))
  if (isInGame) installSimulatedGame(window, 'MRL')
  if (hasOwnBridge) window.__QUILLMAR_APP_INTEROP__ = {}
  await arriveAt(`/${isInGame ? window.location.search : '?'}&token=${sessionToken}&state=${state}${mark}`)
  const { getOfferedSession } = await import('./takeTokensFromAddress')
  const { httpPost } = await import('@/core/http/httpClient')
  const answer = await httpPost<{ data: { me: { id: string } } }>('/graphql', {
    query: '{ me { id } }',
  }).catch(() => null)
  expect([answer?.data.me.id, getOfferedSession()?.accountName]).toEqual(outcome)
})

it('a sign-in page that somebody has left does not vouch for later links', async () => {
  const search = `?signInId=${signInMark.leave()}`
  await arriveAt('/')
  expect(signInMark.take(search)).toBe(false)
})

it('reads a state whose plus signs were not encoded', async () => {
  const raw = btoa('{"CsrfToken":"~~>~~>"}')
  expect(raw).toContain('+')
  await arriveFromSignIn(`/?token=s&state=${raw}`)
  expect(readStored()[0]).toBe('~~>~~>')
})

it.each([
  ['has no state', '/?token=s'],
  ['ends a sign-in in a separate window', `/public/oauth/success?token=s&state=${state}`],
])('ignores an address that %s', async (_, address) => {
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

it('leaves addresses that open the phone app to its deep links', async () => {
  installSimulatedPhone(window, 'ios')
  const address = `/?token=s&state=${state}`
  expect(await arriveAt(address)).toBe(address)
})
