import { useEffect, useEffectEvent } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { EphemeralChatPinger_ephemeralChat$key } from '@/__generated__/EphemeralChatPinger_ephemeralChat.graphql'
import type { EphemeralChatPinger_me$key } from '@/__generated__/EphemeralChatPinger_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { logError } from '@/core/reporting/logError'
import { Poller } from '@/core/time/Poller'
import { TimeMs } from '@/core/time/TimeMs'
import { EphemeralChatHeartbeatMutation } from './EphemeralChatHeartbeatMutation'
import { JoinEphemeralChatMutation } from './JoinEphemeralChatMutation'
import type { PoiChatType } from './PoiChatType'

interface Props {
  me: EphemeralChatPinger_me$key
  ephemeralChat: EphemeralChatPinger_ephemeralChat$key
  updateRateMs?: number
}

/**
 * Keeps the person in the chat that they look at. They may not be in it yet, when a link has led there, or no more, after a
 * time without a network.
 */
export function EphemeralChatPinger({ updateRateMs = TimeMs.MINUTE, ...props }: Props) {
  const environment = useRelayEnvironment()
  const { currentEphemeralChat } = useFragmentData(
    graphql`
      fragment EphemeralChatPinger_me on User {
        currentEphemeralChat {
          id
        }
      }
    `,
    props.me,
  )
  const { id, gameShortCode, entityType, entityId } = useFragmentData(
    graphql`
      fragment EphemeralChatPinger_ephemeralChat on EphemeralChat {
        id
        gameShortCode
        entityType
        entityId
      }
    `,
    props.ephemeralChat,
  )

  const pollChatHeartbeat = useEffectEvent(async () => {
    const currentEphemeralChatId = currentEphemeralChat?.id
    try {
      const isHere =
        currentEphemeralChatId === id && (await EphemeralChatHeartbeatMutation.commit(environment))?.success
      if (isHere) return
      await JoinEphemeralChatMutation.commit(environment, {
        gameShortCode,
        entityType: entityType as PoiChatType,
        entityId,
        currentEphemeralChatId,
      })
    } catch (error) {
      logError('EphemeralChatHeartbeatMutation', 'pollChatHeartbeat', 'EphemeralChatPinger', error)
    }
  })
  useEffect(() => void pollChatHeartbeat(), [])
  return <Poller key={updateRateMs} intervalTimeMs={updateRateMs} pollingFn={pollChatHeartbeat} />
}
