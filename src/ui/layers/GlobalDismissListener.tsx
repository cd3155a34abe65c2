import { useEffect, useEffectEvent } from 'react'
import { useInterruptControl } from './InterruptControlContext'

interface Props {
  isActive: boolean
  onGlobalDismissEvent: () => void
}

/** While active, calls back when all dialogs are to close. */
export function GlobalDismissListener({ isActive, onGlobalDismissEvent }: Props) {
  const { listenToDismiss, stopListeningToDismiss } = useInterruptControl()
  const dismiss = useEffectEvent(() => onGlobalDismissEvent())
  useEffect(() => {
    if (!isActive) return
    const handler = () => dismiss()
    listenToDismiss(handler)
    return () => stopListeningToDismiss(handler)
  }, [isActive, listenToDismiss, stopListeningToDismiss])
  return null
}
