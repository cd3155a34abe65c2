import { useEffect, useEffectEvent } from 'react'
import { useInterruptControl } from './InterruptControlContext'

interface Props {
  isActive: boolean
  onGlobalDismissEvent: () => void
}

/** Hears, while it is active, that every open layer is to close. */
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
