import { EventEmitter } from '../events/EventEmitter'
import { logError } from '../reporting/logError'

class HostEvents extends EventEmitter {
  /** The host calls this. A handler's failure is ours to report, not the host's to catch. */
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
