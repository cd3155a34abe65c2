import { type ArrangedAnswer, answerAs, overBridge } from '../arrangedAnswer'
import { type Arrangement, arrange } from '../arrangement'
import { CLIENT_INFOS, type HostGame } from './games'
import { HOST_ANSWERS } from './hostAnswers'

export interface HostAnswer extends ArrangedAnswer {
  /** Answers under this id in place of the call's own. */
  promiseId?: string
  twice?: boolean
}

/** A message that the page has sent to its host. */
export interface HostCall {
  action: string
  /** All but the action and the promise id, as texts. */
  parameters: Record<string, string>
  promiseId?: string
  url: string
  /** For each answer that the page got, whether it had waited for it and took it. */
  accepted: boolean[]
}

/** What a host tells the page unasked. */
export interface HostEvents {
  externalNotification: [headerText: string, messageText: string, durationMs?: number]
  keyboardWillShow: []
  keyboardDidShow: []
  keyboardWillHide: []
  keyboardDidHide: []
  navigate: [path: string]
  androidBackButton: [{ canGoBack: boolean }]
}

/** Everything that can be arranged about the game, at its start and later. */
export interface GameState {
  /** The phone that the game runs on, which decides the bridge that the page finds. Read at the start. */
  host: 'android' | 'ios'
  /** What the game says of itself. Read at the start. */
  clientInfo: Record<string, unknown>
  answers: Record<string, HostAnswer | undefined>
}

export type GameArrangement = Arrangement<GameState>

/** The played game as tests and developers handle it: `window.playedGame`. */
export interface PlayedGame {
  game: HostGame
  /** Everything that the page has sent, oldest first. */
  calls: HostCall[]
  state: GameState
  /** False once the page has logged out: the game has closed its web view. */
  readonly isOpen: boolean
  arrange(changes: GameArrangement): void
  /** `answer('Camera.checkPermissions', { data: { camera: 'denied' } })`; without an answer as usual again. */
  answer(action: string, answer?: HostAnswer): void
  /** `emit('navigate', '/clubs')` */
  emit<Event extends keyof HostEvents>(event: Event, ...details: HostEvents[Event]): void
  /** Leaves a plain browser for the modules that are imported next. */
  remove(): void
}

/** The page's side of the bridge. */
interface PageBridge {
  __QUILLMAR_INTEROP_RESOLVER__: {
    resolve(promiseId: string, data: unknown): boolean
    reject(promiseId: string, error: unknown): boolean
  }
  __QUILLMAR_ACTION_DISPATCHER__: { dispatch(event: string, ...details: unknown[]): void }
}

declare global {
  interface Window {
    playedGame?: PlayedGame
  }
}

const GLOBALS = [
  'playedGame',
  'webkit',
  'Capacitor',
  'CapacitorCustomPlatform',
  '__QUILLMAR_ANDROID_BRIDGE__',
  '__QUILLMAR_APP_INTEROP__',
  '__QUILLMAR_PLUGIN_INTEROP__',
  '__QUILLMAR_INTEROP_RESOLVER__',
  '__QUILLMAR_ACTION_DISPATCHER__',
]

const decode = (value: string) => {
  try {
    return decodeURIComponent(value)
  } catch {
    return value
  }
}

const readMessage = (url: string): HostCall => {
  const pairs = url
    .replace(/^uniwebview:\/\/\??/, '')
    .split('&')
    .map((pair) => [pair.split('=', 1)[0]!, decode(pair.slice(pair.indexOf('=') + 1))])
  const { action = '', promiseId, ...parameters } = Object.fromEntries(pairs) as Record<string, string>
  return { action, parameters, promiseId, url, accepted: [] }
}

/**
 * Makes the page run inside a game's web view. Only modules evaluated afterwards see the game, so a test imports
 * what it tests after installing:
 *
 *     vi.resetModules()
 *     const game = installPlayedGame(window, 'MRL', { answers: { 'Camera.checkPermissions': { never: true } } })
 *     const { isEmbedded } = await import('@/core/host/hostBridge')
 *
 * `remember` is told the game's state whenever it has been arranged.
 */
export function installPlayedGame(
  window: Window,
  game: HostGame,
  arrangement: GameArrangement = {},
  remember: (state: GameState) => void = () => {},
): PlayedGame {
  window.playedPhone?.remove()
  window.playedGame?.remove()

  const state: GameState = { host: 'android', clientInfo: CLIENT_INFOS[game], answers: {} }
  arrange(state, arrangement)
  const page = window as Window & Partial<PageBridge>
  const calls: HostCall[] = []
  let isOpen = true

  const answer = async (call: HostCall) => {
    const usual = HOST_ANSWERS[call.action as keyof typeof HOST_ANSWERS]
    const arranged = state.answers[call.action]
    const id = arranged?.promiseId ?? call.promiseId!
    const settle = await answerAs(arranged, () => usual).then(
      (data) => () => page.__QUILLMAR_INTEROP_RESOLVER__!.resolve(id, overBridge(data)),
      (error) => () => page.__QUILLMAR_INTEROP_RESOLVER__!.reject(id, error.message),
    )
    call.accepted.push(settle())
    if (arranged?.twice) call.accepted.push(settle())
  }

  const receive = (url: string) => {
    const call = readMessage(url)
    calls.push(call)
    if (call.promiseId) answer(call)
    if (call.action === 'logout') isOpen = false
    if (call.action === 'reload') window.location.reload()
  }

  const handler = { postMessage: (message: { uniwebview: string }) => receive(message.uniwebview) }
  Object.assign(
    window,
    state.host === 'android'
      ? { __QUILLMAR_ANDROID_BRIDGE__: { notify: receive } }
      : { webkit: { messageHandlers: { _social_webview_bridge_: handler, bridge: handler } } },
  )

  const { pathname, search, hash } = window.location
  if (!new URLSearchParams(search).has('interopType')) {
    const keys = `interopType=unity&embeddedClientInfo=${encodeURIComponent(JSON.stringify(state.clientInfo))}`
    window.history.replaceState(null, '', `${pathname}?${keys}${search.replace('?', '&')}${hash}`)
  }

  const change = (changes: GameArrangement) => {
    arrange(state, changes)
    remember(state)
  }
  window.playedGame = {
    game,
    calls,
    state,
    get isOpen() {
      return isOpen
    },
    arrange: change,
    answer: (action, answer) => change({ answers: { [action]: answer } }),
    emit: (event, ...details) => page.__QUILLMAR_ACTION_DISPATCHER__!.dispatch(event, ...details),
    remove() {
      for (const name of GLOBALS) Reflect.deleteProperty(window, name)
      // The page may have wrapped them to report its address.
      for (const name of ['pushState', 'replaceState']) Reflect.deleteProperty(window.history, name)
    },
  }
  return window.playedGame
}
