import { createContext, useContext } from 'react'

export interface InterruptControl {
  listenToDismiss(handler: () => void): void
  stopListeningToDismiss(handler: () => void): void
  /** Closes every open dialog. Call this before the app opens another page by itself. */
  dismissAllActiveInterrupts(): void
}

const doNothing = () => {}

export const InterruptControlContext = createContext<InterruptControl>({
  listenToDismiss: doNothing,
  stopListeningToDismiss: doNothing,
  dismissAllActiveInterrupts: doNothing,
})

export const useInterruptControl = (): InterruptControl => useContext(InterruptControlContext)
