import { useEffect, useEffectEvent } from 'react'
import { TimeMs } from '@/core/time/TimeMs'
import type { Toast } from './createToasts'
import styles from './PlainToast.module.css'

/** Only the text, in case the network went away before the toasts' code had loaded. */
export function PlainToast({ toast, onClosed }: { toast: Toast; onClosed: () => void }) {
  const close = useEffectEvent(onClosed)
  useEffect(() => {
    if (!toast.messageText) return close()
    const timer = setTimeout(close, toast.duration || 5 * TimeMs.SECOND)
    return () => clearTimeout(timer)
  }, [toast])
  return (
    <p role={toast.kind === 'error' ? 'alert' : undefined} className={styles.toast}>
      {toast.messageText}
    </p>
  )
}
