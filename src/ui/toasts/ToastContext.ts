import { createContext, type ReactNode, useContext } from 'react'

export type ToastIcon =
  'default' | 'noFire' | 'walking' | 'chatFilled' | 'checkMark' | 'badge' | 'ban' | 'mapPin' | 'none'

export interface MessageToast {
  /** Replaces everything below but the duration and the handlers. */
  renderCustomContent?: () => ReactNode
  /** Where the message comes from; shown only when both are given. */
  srcImage?: string
  srcText?: string
  headerText?: string
  messageText?: string
  /** Milliseconds, 5000 by default. */
  duration?: number
  /** A tap also closes the toast. */
  onClick?: () => void
  /** The toast has closed without a tap. */
  onDismiss?: () => void
}

/**
 * Short messages, one at a time. Of throttled ones, only the first in 3 seconds is shown, so that a burst of failures
 * is only reported once.
 */
export interface Toasts {
  showErrorToast(message: string, isThrottled?: boolean): void
  showSuccessToast(message: string, isThrottled?: boolean): void
  showFeedbackToast(message: string, icon?: ToastIcon, isCentered?: boolean, isThrottled?: boolean): void
  showMessageToast(toast: MessageToast, isThrottled?: boolean): void
}

const doNothing = () => {}

export const ToastContext = createContext<Toasts>({
  showErrorToast: doNothing,
  showSuccessToast: doNothing,
  showFeedbackToast: doNothing,
  showMessageToast: doNothing,
})

export const useToast = (): Toasts => useContext(ToastContext)
