import { Keyboard } from '@capacitor/keyboard'
import { isStandalone } from '../platform/platform'

/** Hides the phone app's on-screen keyboard and takes the focus from the focused element. */
export const hideKeyboard = (): void => {
  // Android refuses when no view has the focus. No keyboard is open then.
  if (isStandalone) Keyboard.hide().catch(() => {})
  if (document.activeElement instanceof HTMLElement) document.activeElement.blur()
}
