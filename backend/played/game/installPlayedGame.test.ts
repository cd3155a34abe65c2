import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { installPlayedGame } from './installPlayedGame'
import type { HostAnswer } from './PlayedGame'

/** The page's side of the bridge: it waits for one answer under the id "p1". */
let isWaiting: boolean
const settle = vi.fn((id: string, _answer: unknown) => {
  const isAwaited = isWaiting && id === 'p1'
  if (isAwaited) isWaiting = false
  return isAwaited
})
const pageBridge = { __QUILLMAR_INTEROP_RESOLVER__: { resolve: settle, reject: settle } }

const send = (url: string) => {
  const { webkit, __QUILLMAR_ANDROID_BRIDGE__: android } = window as never as {
    webkit?: { messageHandlers: { _social_webview_bridge_: { postMessage(message: object): void } } }
    __QUILLMAR_ANDROID_BRIDGE__?: { notify(url: string): void }
  }
  android?.notify(url)
  webkit?.messageHandlers._social_webview_bridge_.postMessage({ uniwebview: url })
}

beforeEach(() => {
  vi.useFakeTimers()
  settle.mockClear()
  isWaiting = true
  window.history.replaceState(null, '', '/activity-center?name=a%2Bb')
})

afterEach(() => {
  vi.useRealTimers()
})

it('opens the page with the keys of its game ahead of the others', () => {
  installPlayedGame(window, 'OBRINTH', { clientInfo: { Language: 'fr' } })
  const info = encodeURIComponent('{"Game":"OBRINTH","Language":"fr"}')
  expect(window.location.search).toBe(`?interopType=unity&embeddedClientInfo=${info}&name=a%2Bb`)
})

it.each(['android', 'ios'] as const)('reads what the page sends to an %s host', (host) => {
  const game = installPlayedGame(window, 'MRL', { host })
  send('uniwebview://?url=%2Fmap%3Fa%3D1&action=locationChange')
  send('uniwebview://?string=50% off=now&promiseId=p1&action=Clipboard.write')
  expect(game.calls).toMatchObject([
    { action: 'locationChange', parameters: { url: '/map?a=1' } },
    { action: 'Clipboard.write', parameters: { string: '50% off=now' }, promiseId: 'p1' },
  ])
})

const denied = { camera: 'denied' }
it.each<[string, HostAnswer | undefined, [id: string, answer: unknown][], boolean[]]>([
  ['rightly', undefined, [['p1', { camera: 'granted' }]], [true]],
  ['late', { after: 59_000 }, [['p1', { camera: 'granted' }]], [true]],
  ['otherwise', { data: denied }, [['p1', denied]], [true]],
  ['with a failure', { error: 'No camera' }, [['p1', 'No camera']], [true]],
  ['under an unknown id', { data: denied, promiseId: 'p2' }, [['p2', denied]], [false]],
  [
    'twice',
    { data: denied, twice: true },
    [
      ['p1', denied],
      ['p1', denied],
    ],
    [true, false],
  ],
  ['never', { never: true }, [], []],
])('answers %s', async (_how, answer, answers, accepted) => {
  const game = installPlayedGame(window, 'GRIMH')
  Object.assign(window, pageBridge)
  game.answer('Camera.checkPermissions', answer)
  send('uniwebview://?promiseId=p1&action=Camera.checkPermissions')
  expect(settle).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(60_000)
  expect(settle.mock.calls).toEqual(answers)
  expect(game.calls[0]!.accepted).toEqual(accepted)
})

it('closes its web view when the page logs out', () => {
  const game = installPlayedGame(window, 'LMR')
  expect(game.isOpen).toBe(true)
  send('uniwebview://?action=logout')
  expect(game.isOpen).toBe(false)
})
