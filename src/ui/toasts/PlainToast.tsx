import { useEffect, useEffectEvent } from 'react'
import { TimeMs } from '@/core/time/TimeMs'
import type { Toast } from './createToasts'
import styles from './PlainToast.module.css'

/** The words alone, for when the network has gone before the toasts' code has come. */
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
