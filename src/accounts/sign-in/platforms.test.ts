import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { installSimulatedGame } from '../../../backend/simulated/game/installSimulatedGame'
import { installSimulatedPhone } from '../../../backend/simulated/phone/installSimulatedPhone'

beforeEach(() => {
  vi.resetModules()
})
afterEach(() => {
  window.simulatedPhone?.remove()
  window.simulatedGame?.remove()
})

const PLACES = {
  web: () => {},
  game: () => installSimulatedGame(window, 'MRL'),
  iPhone: () => installSimulatedPhone(window, 'ios'),
  Android: () => installSimulatedPhone(window, 'android'),
}

it.each([
  ['web', '/apple', true],
  ['web', '', false],
  ['game', '/apple', true],
  ['iPhone', '', true],
  ['Android', '/apple', false],
] as const)(
  'on the %s with the login page "%s", Apple is offered: %s',
  async (place, loginPage, isOffered) => {
    PLACES[place]()
    vi.stubEnv('QUILLMAR_APP_APPLE_OAUTH_LOGIN', loginPage)
    const { getOfferedProviders } = await import('./getOfferedProviders')
    expect(getOfferedProviders().includes('apple')).toBe(isOffered)
  },
)

it.each<[keyof typeof PLACES, [string | null, string?, boolean?], string]>([
  [
    'web',
    [null, 'https://quillmar.example/a?b=c&d#e'],
    'redirectUrl=https%3A%2F%2Fquillmar.example%2Fa%3Fb%3Dc%26d%23e&isWeb=true',
  ],
  [
    'game',
    ['1990-05-17T00:00:00.000+02:00', '/'],
    'birthday=1990-05-17T00%3A00%3A00.000%2B02%3A00&redirectUrl=%2F',
  ],
  ['iPhone', ['', undefined, true], 'showRedirectSplash=true&redirectUrl=quillmar%3A%2F%2F'],
])('on the %s, the login address for %j has the query %s', async (place, details, query) => {
  PLACES[place]()
  const { buildOAuthLoginUrl } = await import('./buildOAuthLoginUrl')
  expect(buildOAuthLoginUrl('https://login.example', ...details)).toBe(`https://login.example?${query}`)
})
