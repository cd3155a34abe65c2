import type { ArrangedAnswer } from '../arrangedAnswer'
import type { Arrangement } from '../arrangement'
import type { HostCall } from './HostCall'
import type { HostAction } from './hostAnswers'
import type { HostGame } from './hostGames'

export interface HostAnswer extends ArrangedAnswer {
  /** Sends the answer under this id instead of the call's own. */
  promiseId?: string
  twice?: boolean
}

/** Everything that can be arranged about the game, at its start and later. */
export interface GameState {
  /** The phone that the game runs on, which decides the bridge that the page finds. Read at the start. */
  host: 'android' | 'ios'
  /** What the game says of itself. Read at the start. */
  clientInfo: Record<string, unknown>
  answers: { [Action in HostAction]?: HostAnswer }
}

export type GameArrangement = Arrangement<GameState>

/** The events that a game sends to the page. */
export interface HostEvents {
  externalNotification: [headerText: string, messageText: string, durationMs?: number]
  keyboardWillShow: []
  keyboardDidShow: []
  keyboardWillHide: []
  keyboardDidHide: []
  navigate: [path: string]
  androidBackButton: [{ canGoBack: boolean }]
}

/** The simulated game as tests and developers handle it: `window.simulatedGame`. */
export interface SimulatedGame {
  game: HostGame
  /** Everything that the page has sent, oldest first. */
  calls: HostCall[]
  state: GameState
  /** False once the page has logged out: the game has closed its web view. A reload opens it again. */
  readonly isOpen: boolean
  /** `arrange({ clientInfo: { language: 'fr' } })`, then load the page again. */
  arrange(changes: GameArrangement): void
  /** `answer('Camera.checkPermissions', { data: { camera: 'denied' } })`; without an answer, it is as usual again. */
  answer(action: HostAction, answer?: HostAnswer): void
  /** `emit('navigate', '/clubs')` */
  emit<Event extends keyof HostEvents>(event: Event, ...details: HostEvents[Event]): void
  /** Removes the game: modules that are loaded next run in a plain browser. */
  remove(): void
}

declare global {
  interface Window {
    simulatedGame?: SimulatedGame
  }
}
