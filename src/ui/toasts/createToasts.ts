import { untilVisible } from '@/core/time/untilVisible'
import { explainFailure } from '../errors/explainFailure'
import type { MessageToast, ToastIcon, Toasts } from './ToastContext'

export interface Toast extends MessageToast {
  id: number
  kind: 'error' | 'success' | 'feedback' | 'message'
  icon?: ToastIcon
  isCentered?: boolean
}

const THROTTLE_MS = 3000

/**
 * The functions that request a toast. `add` gets those that are to be shown. Somebody who has put the phone away learns
 * what has become of their actions once they are back. Messages don't wait for that: a game may send many of them.
 */
export function createToasts(add: (toast: Toast) => void): Toasts {
  let lastId = 0
  let throttledUntil = 0

  const ask = (toast: Omit<Toast, 'id'>, isThrottled = false) => {
    if (document.hidden && toast.kind !== 'message') {
      void untilVisible().then(() => ask(toast, isThrottled))
      return
    }
    const now = performance.now()
    if (isThrottled && now < throttledUntil) return
    if (isThrottled) throttledUntil = now + THROTTLE_MS
    const messageText = toast.kind === 'error' ? explainFailure(toast.messageText!) : toast.messageText
    add({ ...toast, messageText, id: ++lastId })
  }

  return {
    showErrorToast: (messageText, isThrottled) =>
      ask({ kind: 'error', messageText, duration: 3000 }, isThrottled),
    showSuccessToast: (messageText, isThrottled) =>
      ask({ kind: 'success', messageText, duration: 2000 }, isThrottled),
    showFeedbackToast: (messageText, icon, isCentered, isThrottled) =>
      ask({ kind: 'feedback', messageText, icon, isCentered, duration: 2000 }, isThrottled),
    showMessageToast: (toast, isThrottled) => ask({ ...toast, kind: 'message' }, isThrottled),
  }
}
