import { useCallback, useState } from 'react'
import type { Location } from 'react-router'
import { QueryKeys } from '@/core/navigation/routes/QueryKeys'
import { useRouter } from '@/core/navigation/useRouter'
import type { ChatTarget } from './ChatTarget'

const readTarget = ({ search }: Location): ChatTarget => ({
  messageId: new URLSearchParams(search).get(QueryKeys.messages.channel.messageId) ?? undefined,
})

/**
 * Where the chat at an address should be. Whoever opens it by a notification or a link gets to what that is about, although
 * the chat is open already. Whoever just comes back to it finds it as it was.
 */
export function useChatTarget(path: string) {
  const { location } = useRouter()
  const isHere = location.pathname === path
  const [seen, setSeen] = useState(isHere ? location.key : undefined)
  const [target, setTarget] = useState<ChatTarget>(() => (isHere ? readTarget(location) : {}))
  if (isHere && location.key !== seen) {
    setSeen(location.key)
    if (location.state?.leaveByStepBack) setTarget(readTarget(location))
  }
  const jumpToMessage = useCallback((messageId: string) => setTarget({ messageId }), [])
  return { target, jumpToMessage }
}
