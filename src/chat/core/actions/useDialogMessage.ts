import { useEffect, useEffectEvent, useSyncExternalStore } from 'react'
import { useChat } from '../ChatContext'
import type { ChatMessage } from '../message/ChatMessage'

/**
 * The message that a dialog of an open chat is about, as it is by now: others may have edited or pinned it meanwhile. When
 * it is deleted, the dialog closes.
 */
export function useDialogMessage(message: ChatMessage, close: () => void): ChatMessage {
  const { store } = useChat().manager!
  const current = useSyncExternalStore(store.subscribe, () => store.find(message.id))
  const isRemoved = useSyncExternalStore(store.subscribe, () => store.isRemoved(current ?? message))
  const leave = useEffectEvent(close)
  useEffect(() => {
    if (isRemoved) leave()
  }, [isRemoved])
  return current ?? message
}
