import { type ReactNode, useEffect, useMemo, useState } from 'react'
import { KeyboardContext } from './KeyboardContext'

const raise = (event: string) => () => {
  window.dispatchEvent(new Event(event))
}

const dispatchers = {
  dispatchKeyboardWillShow: raise('keyboardWillShow'),
  dispatchKeyboardDidShow: raise('keyboardDidShow'),
  dispatchKeyboardWillHide: raise('keyboardWillHide'),
  dispatchKeyboardDidHide: raise('keyboardDidHide'),
}

export const KeyboardProvider = ({ children }: { children: ReactNode }) => {
  const [isKeyboardOpen, setIsKeyboardOpen] = useState(false)

  useEffect(() => {
    const open = () => setIsKeyboardOpen(true)
    const close = () => setIsKeyboardOpen(false)
    window.addEventListener('keyboardWillShow', open)
    window.addEventListener('keyboardWillHide', close)
    return () => {
      window.removeEventListener('keyboardWillShow', open)
      window.removeEventListener('keyboardWillHide', close)
    }
  }, [])

  const keyboard = useMemo(() => ({ isKeyboardOpen, ...dispatchers }), [isKeyboardOpen])
  return <KeyboardContext value={keyboard}>{children}</KeyboardContext>
}
