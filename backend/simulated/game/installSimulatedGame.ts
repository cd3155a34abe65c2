import { answerAs, overBridge } from '../arrangedAnswer'
import { arrange } from '../arrangement'
import { type HostCall, readHostCall } from './HostCall'
import { HOST_ANSWERS, type HostAction } from './hostAnswers'
import { CLIENT_INFOS, type HostGame } from './hostGames'
import type { GameArrangement, GameState, SimulatedGame } from './SimulatedGame'

/** All that the game or the page in it may have put into the window. */
const GLOBALS = [
  'simulatedGame',
  'webkit',
  'Capacitor',
  'CapacitorCustomPlatform',
  '__QUILLMAR_ANDROID_BRIDGE__',
  '__QUILLMAR_APP_INTEROP__',
  '__QUILLMAR_PLUGIN_INTEROP__',
  '__QUILLMAR_INTEROP_RESOLVER__',
  '__QUILLMAR_ACTION_DISPATCHER__',
]

/** Adds the keys with which a game opens the page, ahead of those that are already in the address. */
const addStartKeys = ({ location, history }: Window, clientInfo: object) => {
  const given = new URLSearchParams(location.search)
  if (given.has('interopType')) return
  const keys = `interopType=unity&embeddedClientInfo=${encodeURIComponent(JSON.stringify(clientInfo))}`
  const search = `?${keys}${location.search.replace('?', '&')}`
  history.replaceState(null, '', location.pathname + search + location.hash)
}

/**
 * Makes the page run inside a game's web view. Only modules that are loaded afterwards see the game, so a test
 * imports what it tests after installing:
 *
 *     vi.resetModules()
 *     const game = installSimulatedGame(window, 'MRL', { answers: { 'Camera.checkPermissions': { never: true } } })
 *     const { isEmbedded } = await import('@/core/host/hostBridge')
 *
 * `remember` is told the game's state whenever it has been arranged.
 */
export function installSimulatedGame(
  window: Window,
  game: HostGame,
  arrangement: GameArrangement = {},
  remember: (state: GameState) => void = () => {},
): SimulatedGame {
  window.simulatedPhone?.remove()
  window.simulatedGame?.remove()

  const state: GameState = { host: 'android', clientInfo: CLIENT_INFOS[game], answers: {} }
  arrange(state, arrangement)
  const calls: HostCall[] = []
  const root = window.document.documentElement

  const answer = async (call: HostCall, action: HostAction) => {
    const arranged = state.answers[action]
    const id = arranged?.promiseId ?? call.promiseId!
    // Undefined if the page was closed in the meantime.
    const resolver = () => window.__QUILLMAR_INTEROP_RESOLVER__
    const usual = HOST_ANSWERS[action]
    const settle = await answerAs<unknown>(arranged, () =>
      typeof usual === 'function' ? usual(call.parameters, state.clientInfo) : usual,
    ).then(
      (data) => () => resolver()?.resolve(id, overBridge(data)),
      (error) => () => resolver()?.reject(id, error.message),
    )
    call.accepted.push(Boolean(settle()))
    if (arranged?.twice) call.accepted.push(Boolean(settle()))
  }

  const receive = (url: string) => {
    const call = readHostCall(url)
    calls.push(call)
    if (call.action === 'logout') root.hidden = true
    if (call.action === 'reload') window.location.reload()
    if (call.promiseId && call.action in HOST_ANSWERS) answer(call, call.action as HostAction)
  }

  if (state.host === 'android') window.__QUILLMAR_ANDROID_BRIDGE__ = { notify: receive }
  else {
    const postMessage = (message: unknown) => receive((message as { uniwebview: string }).uniwebview)
    window.webkit = { messageHandlers: { _social_webview_bridge_: { postMessage }, bridge: { postMessage } } }
  }
  addStartKeys(window, state.clientInfo)

  const change = (changes: GameArrangement) => {
    arrange(state, changes)
    remember(state)
  }
  window.simulatedGame = {
    game,
    calls,
    state,
    get isOpen() {
      return !root.hidden
    },
    arrange: change,
    answer: (action, answer) => change({ answers: { [action]: answer } }),
    emit: (event, ...details) => window.__QUILLMAR_ACTION_DISPATCHER__!.dispatch(event, ...details),
    remove() {
      root.hidden = false
      for (const name of GLOBALS) Reflect.deleteProperty(window, name)
      // The page replaces these functions to report its address. This restores the originals.
      for (const name of ['pushState', 'replaceState']) Reflect.deleteProperty(window.history, name)
    },
  }
  return window.simulatedGame
}
