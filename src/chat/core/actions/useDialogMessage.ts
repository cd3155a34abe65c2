import { useEffect, useEffectEvent, useSyncExternalStore } from 'react'
import { useChat } from '../ChatContext'
import type { ChatMessage } from '../message/ChatMessage'

/**
 * The current version of the message that a dialog is about: others may have edited or pinned it in the meantime. When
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
