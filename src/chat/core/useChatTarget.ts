import { useCallback, useEffect, useState } from 'react'
import type { Location } from 'react-router'
import { QueryKeys } from '@/core/navigation/routes/QueryKeys'
import { useRouter } from '@/core/navigation/useRouter'

interface Target {
  messageId?: string
  /** The same message once more. Only a change takes the chat there, so for a moment there is no target. */
  again?: string
}

const readMessageId = ({ search }: Location): string | undefined =>
  new URLSearchParams(search).get(QueryKeys.messages.channel.messageId) ?? undefined

/**
 * Where the chat at an address should be. Whoever opens it by a notification or a link gets to what that is about, although
 * the chat is open already. Whoever just comes back to it finds it as it was.
 */
export function useChatTarget(path: string) {
  const { location } = useRouter()
  const isHere = location.pathname === path
  const [target, setTarget] = useState<Target>(() => ({
    messageId: isHere ? readMessageId(location) : undefined,
  }))
  const [seen, setSeen] = useState(isHere ? location.key : undefined)
  const [opening, setOpening] = useState(seen)

  const jumpToMessage = useCallback(
    (id: string) => setTarget(({ messageId }) => (messageId === id ? { again: id } : { messageId: id })),
    [],
  )
  if (isHere && location.key !== seen) {
    setSeen(location.key)
    if (location.state?.leaveByStepBack) {
      const messageId = readMessageId(location)
      if (messageId) jumpToMessage(messageId)
      else {
        setTarget({})
        setOpening(location.key)
      }
    }
  }
  const { messageId, again } = target
  useEffect(() => {
    if (again) setTarget({ messageId: again })
  }, [again])
  return { targetMessageId: messageId, opening, jumpToMessage }
}
