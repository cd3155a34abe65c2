import { beforeEach, expect, it, vi } from 'vitest'
import { installSimulatedGame } from '../../../../backend/simulated/game/installSimulatedGame'

beforeEach(() => {
  vi.resetModules()
  window.history.replaceState(null, '', '/')
})

/** The address, as a freshly loaded page builds it. */
const getAddress = async () => (await import('./getPortalAddress')).getPortalAddress('a token+', 'en')

it('signs the person in on the portal, and says which app is asking', async () => {
  vi.stubEnv('QUILLMAR_APP_ID_PORTAL_URL', 'https://account.example')
  const clientInfo = '{"IsQuillmar":"true","AllowTracking":"false","Language":"en"}'
  expect(await getAddress()).toBe(
    `https://account.example/settings/profile?token=a%20token%2B&embeddedClientInfo=${encodeURIComponent(clientInfo)}`,
  )
})

it('passes on what a game says about itself, including its language', async () => {
  vi.stubEnv('QUILLMAR_APP_ID_PORTAL_URL', 'https://account.example')
  const info = encodeURIComponent('{"Game":"MRL","Language":"fr","AllowTracking":"true"}')
  window.history.replaceState(null, '', `/?interopType=unity&embeddedClientInfo=${info}`)
  const game = installSimulatedGame(window, 'MRL')
  const { searchParams } = new URL((await getAddress())!)
  game.remove()
  expect(JSON.parse(searchParams.get('embeddedClientInfo')!)).toEqual({
    Game: 'MRL',
    Language: 'fr',
    AllowTracking: 'false',
    IsQuillmar: 'true',
  })
})

it.each(['http://account.example', '{origin}', 'account.example'])(
  'does not send the session over a connection that others can read: %s',
  async (portal) => {
    vi.stubEnv('QUILLMAR_APP_ID_PORTAL_URL', portal)
    expect(await getAddress()).toBeNull()
  },
)
