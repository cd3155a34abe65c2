import { useSyncExternalStore } from 'react'
import { useKeyboard } from '@/core/device/KeyboardContext'
import { getKeyboardHeight, onKeyboardHeightChange } from './keyboardHeight'

/** The browser's own bars also appear and disappear, but are smaller than any keyboard. */
const MIN_HEIGHT = 120

/** Whether the phone's keyboard leaves little room for the page, whether in the phone app or in a browser. */
export function useIsKeyboardShown(): boolean {
  const { isKeyboardOpen } = useKeyboard()
  const isCovering = useSyncExternalStore(onKeyboardHeightChange, () => getKeyboardHeight() > MIN_HEIGHT)
  return isKeyboardOpen || isCovering
}
