import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { installSimulatedGame } from './installSimulatedGame'
import type { HostAnswer } from './SimulatedGame'

beforeEach(() => {
  vi.resetModules()
  vi.useFakeTimers()
  window.history.replaceState(null, '', '/activity-center?name=a%2Bb')
})

afterEach(() => {
  vi.useRealTimers()
  window.simulatedGame?.remove()
})

it('opens the page with its keys ahead of the others', () => {
  const clientInfo = { Game: 'OBRINTH', Language: 'fr' }
  installSimulatedGame(window, 'OBRINTH', { clientInfo })
  const { search } = window.location
  expect(search).toMatch(/^\?interopType=unity&embeddedClientInfo=/)
  expect(JSON.parse(new URLSearchParams(search).get('embeddedClientInfo')!)).toMatchObject(clientInfo)
  expect(search.endsWith('&name=a%2Bb')).toBe(true)
})

it.each(['android', 'ios'] as const)('hears what the page says to an %s host', async (host) => {
  const game = installSimulatedGame(window, 'MRL', { host })
  await import('@/core/host/hostBridge')
  const { EmbeddablePlugins } = await import('@/core/device/EmbeddablePlugins')
  await EmbeddablePlugins.Clipboard.write({ string: '50% off = now' })
  expect(game.calls).toMatchObject([
    { action: 'locationChange', parameters: { url: '/activity-center?name=a%2Bb' } },
    { action: 'Clipboard.write', parameters: { string: '50% off = now' }, accepted: [true] },
  ])
})

const granted = { camera: 'granted' }
const denied = { camera: 'denied' }
const silence = expect.objectContaining({ message: expect.stringContaining('30000ms') })

it.each<[string, HostAnswer | undefined, unknown, boolean[]]>([
  ['correctly', undefined, granted, [true]],
  ['late', { after: 29_000 }, granted, [true]],
  ['too late', { after: 31_000 }, silence, [false]],
  ['differently', { data: denied }, denied, [true]],
  ['wrongly', { data: {} }, expect.any(TypeError), [false]],
  ['with a failure', { error: 'No camera' }, 'No camera', [true]],
  ['under an unknown id', { promiseId: 'another' }, silence, [false]],
  ['twice', { twice: true }, granted, [true, false]],
  ['never', { never: true }, silence, []],
])('answers %s', async (_how, answer, outcome, accepted) => {
  const game = installSimulatedGame(window, 'GRIMH')
  await import('@/core/host/hostBridge')
  const { EmbeddablePlugins } = await import('@/core/device/EmbeddablePlugins')
  game.answer('Camera.checkPermissions', answer)
  const answered = EmbeddablePlugins.Camera.checkPermissions().catch((error) => error)
  await vi.advanceTimersByTimeAsync(60_000)
  expect(await answered).toEqual(outcome)
  expect(game.calls.at(-1)!.accepted).toEqual(accepted)
})

it('tells the page what happens in the game, and closes its web view when the page logs out', async () => {
  const game = installSimulatedGame(window, 'LMR')
  await import('@/core/host/hostBridge')
  const { actionDispatcher } = await import('@/core/host/actionDispatcher')
  const { AppInterop } = await import('@/core/host/AppInterop')
  const heard = vi.fn()
  actionDispatcher.on('androidBackButton', heard)
  game.emit('androidBackButton', { canGoBack: false })
  expect(heard).toHaveBeenCalledWith({ canGoBack: false })

  expect(game.isOpen).toBe(true)
  AppInterop.logout()
  expect(game.isOpen).toBe(false)
})
