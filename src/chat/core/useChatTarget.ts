import { useCallback, useState } from 'react'
import type { Location } from 'react-router'
import { QueryKeys } from '@/core/navigation/routes/QueryKeys'
import { useRouter } from '@/core/navigation/useRouter'
import type { ChatTarget } from './ChatTarget'

const readTarget = ({ search }: Location): ChatTarget => ({
  messageId: new URLSearchParams(search).get(QueryKeys.messages.channel.messageId) ?? undefined,
})

/**
 * Says where the chat at an address should open. A notification or a link leads to the message that it is about, even
 * if the chat is open already. Somebody who only comes back to the chat finds it as it was.
 */
export function useChatTarget(path: string) {
  const { location } = useRouter()
  const isHere = location.pathname === path
  const [seen, setSeen] = useState(isHere ? location.key : undefined)
  const [target, setTarget] = useState<ChatTarget>(() => (isHere ? readTarget(location) : {}))
  if (isHere && location.key !== seen) {
    setSeen(location.key)
    if (location.state?.goBackOnClose) setTarget(readTarget(location))
  }
  const jumpToMessage = useCallback((messageId: string) => setTarget({ messageId }), [])
  return { target, jumpToMessage }
}
