import { createContext, useContext } from 'react'

export interface KeyboardState {
  isKeyboardOpen: boolean
  /** These four dispatch the keyboard's window events for a host game. The phone's own keyboard does so itself. */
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
