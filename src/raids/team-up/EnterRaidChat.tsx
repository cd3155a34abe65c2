import { useEffect, useEffectEvent } from 'react'
import { usePoiChat } from '@/chat/places/PoiChatContext'
import { PoiChatType } from '@/chat/places/PoiChatType'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { useTeamUpDrawer } from './TeamUpContext'

/** By then, the chat's drawer has risen over this one, so the map does not show between them. */
const CHAT_RISING_MS = 600

interface Props {
  lobbyId: string
  /** The chat that the person is in now. */
  currentChatId: string | undefined
}

/** Takes the person from team-up to the chat of their raid. */
export function EnterRaidChat({ lobbyId, currentChatId }: Props) {
  const { joinPoiChat, viewPoiChat } = usePoiChat()!
  const { isTeamUpOpen, hideTeamUp } = useTeamUpDrawer()

  const join = useEffectEvent(async () => {
    // Somebody who is in the chat of another raid stays there until they look at this one.
    if (currentChatId && !currentChatId.includes('ephemeral_chat.MRL.poi')) return
    await joinPoiChat({
      gameShortCode: 'MRL',
      entityType: PoiChatType.RAIDLOBBY,
      entityId: lobbyId,
      currentEphemeralChatId: currentChatId,
    })
  })
  const view = useEffectEvent(() => viewPoiChat(lobbyId, PoiChatType.RAIDLOBBY))
  const leave = useEffectEvent(hideTeamUp)
  // biome-ignore lint/correctness/useExhaustiveDependencies: each raid has a chat of its own
  useEffect(() => {
    if (!isTeamUpOpen) return
    let timer: ReturnType<typeof setTimeout>
    let hasLeft = false
    const enter = async () => {
      await join()
      if (hasLeft) return
      view()
      timer = setTimeout(() => leave(), CHAT_RISING_MS)
    }
    void enter()
    return () => {
      hasLeft = true
      clearTimeout(timer)
    }
  }, [lobbyId, isTeamUpOpen])
  return <UIDelayedSpinner />
}
