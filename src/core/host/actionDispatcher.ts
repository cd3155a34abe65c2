import { EventEmitter } from '../events/EventEmitter'
import { logError } from '../reporting/logError'

class HostEvents extends EventEmitter {
  /** Called by the host game. Errors in our handlers are reported and must not reach the game. */
  override dispatch(event: string, ...args: unknown[]): void {
    try {
      super.dispatch(event, ...args)
    } catch (error) {
      logError(event, 'dispatch', 'actionDispatcher', error)
    }
  }
}

/** Events of the host game: its keyboard, its back button, where it wants the app to go. */
export const actionDispatcher = new HostEvents()
