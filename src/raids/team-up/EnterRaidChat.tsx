import { useEffect, useEffectEvent } from 'react'
import { usePoiChat } from '@/chat/places/PoiChatContext'
import { PoiChatType } from '@/chat/places/PoiChatType'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { useTeamUpDrawer } from './TeamUpContext'

interface Props {
  lobbyId: string
  /** In which the person is now. */
  currentChatId: string | undefined
}

/** Takes the person from team-up to the chat of their raid. */
export function EnterRaidChat({ lobbyId, currentChatId }: Props) {
  const { joinPoiChat, viewPoiChat } = usePoiChat()!
  const { hideTeamUp } = useTeamUpDrawer()
  const enter = useEffectEvent(async () => {
    // Whoever is in the chat of another raid stays there until they look at this one.
    if (!currentChatId || currentChatId.startsWith('ephemeral_chat.MRL.poi')) {
      await joinPoiChat({
        gameShortCode: 'MRL',
        entityType: PoiChatType.RAIDLOBBY,
        entityId: lobbyId,
        currentEphemeralChatId: currentChatId,
      })
    }
    viewPoiChat(lobbyId, PoiChatType.RAIDLOBBY)
    hideTeamUp()
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: each raid has a chat of its own
  useEffect(() => void enter(), [lobbyId])
  return <UIDelayedSpinner />
}
