import { createContext, useContext } from 'react'

export interface KeyboardState {
  isKeyboardOpen: boolean
  /** The phone's own keyboard raises these window events itself. A host game's keyboard is told through here. */
  dispatchKeyboardWillShow(): void
  dispatchKeyboardDidShow(): void
  dispatchKeyboardWillHide(): void
  dispatchKeyboardDidHide(): void
}

const doNothing = () => {}

export const KeyboardContext = createContext<KeyboardState>({
  isKeyboardOpen: false,
  dispatchKeyboardWillShow: doNothing,
  dispatchKeyboardDidShow: doNothing,
  dispatchKeyboardWillHide: doNothing,
  dispatchKeyboardDidHide: doNothing,
})

/** The on-screen keyboard. */
export const useKeyboard = (): KeyboardState => useContext(KeyboardContext)
