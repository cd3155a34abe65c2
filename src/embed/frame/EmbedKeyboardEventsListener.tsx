import { useEffect } from 'react'
import { useKeyboard } from '@/core/device/KeyboardContext'
import { actionDispatcher } from '@/core/host/actionDispatcher'

/** Makes the page react to a game's own keyboard as it does to the phone's. */
export function EmbedKeyboardEventsListener() {
  const {
    dispatchKeyboardWillShow,
    dispatchKeyboardDidShow,
    dispatchKeyboardWillHide,
    dispatchKeyboardDidHide,
  } = useKeyboard()
  useEffect(() => {
    const events = {
      keyboardWillShow: dispatchKeyboardWillShow,
      keyboardDidShow: dispatchKeyboardDidShow,
      keyboardWillHide: dispatchKeyboardWillHide,
      keyboardDidHide: dispatchKeyboardDidHide,
    }
    for (const [event, dispatch] of Object.entries(events)) actionDispatcher.on(event, dispatch)
    return () => {
      for (const [event, dispatch] of Object.entries(events)) actionDispatcher.off(event, dispatch)
    }
  }, [dispatchKeyboardWillShow, dispatchKeyboardDidShow, dispatchKeyboardWillHide, dispatchKeyboardDidHide])
  return null
}
