import { useSyncExternalStore } from 'react'
import { useKeyboard } from '@/core/device/KeyboardContext'
import { getKeyboardHeight, onKeyboardHeightChange } from './keyboardHeight'

/** The browser's own bars come and go, too, and are lower than any keyboard. */
const LEAST_HEIGHT = 120

/** Whether the phone's keyboard leaves little room for the page, be it in the phone app or in a browser. */
export function useIsKeyboardShown(): boolean {
  const { isKeyboardOpen } = useKeyboard()
  const isCovering = useSyncExternalStore(onKeyboardHeightChange, () => getKeyboardHeight() > LEAST_HEIGHT)
  return isKeyboardOpen || isCovering
}
