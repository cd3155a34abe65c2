import { useEffect, useEffectEvent, useRef } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import { commitLocalUpdate } from 'relay-runtime'
import type { EphemeralChatPinger_ephemeralChat$key } from '@/__generated__/EphemeralChatPinger_ephemeralChat.graphql'
import type { EphemeralChatPinger_me$key } from '@/__generated__/EphemeralChatPinger_me.graphql'
import { useIsAppActive } from '@/core/device/useIsAppActive'
import { getFailureKind } from '@/core/graphql/getFailureKind'
import { useRefresh } from '@/core/graphql/QueryViewContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useOnNetworkRecovery } from '@/core/http/useOnNetworkRecovery'
import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { usePush } from '@/core/realtime/usePush'
import { logError } from '@/core/reporting/logError'
import { useOnReturn } from '@/core/state/useOnReturn'
import { Poller } from '@/core/time/Poller'
import { TimeMs } from '@/core/time/TimeMs'
import { useIsLayerOpen } from '@/ui/layers/IsLayerOpenContext'
import { removeMember } from '../players/ephemeralChatMembers'
import { EphemeralChatHeartbeatMutation } from './EphemeralChatHeartbeatMutation'
import { JoinEphemeralChatMutation } from './JoinEphemeralChatMutation'

interface Props {
  me: EphemeralChatPinger_me$key
  ephemeralChat: EphemeralChatPinger_ephemeralChat$key
  /** Called when they have left on another device, or joined another chat there. They are not brought back. */
  onRemoved?: () => void
  updateRateMs?: number
}

/**
 * Keeps the person in the chat that they are looking at. They may not be in it yet, if a link has led there, or no
 * longer be in it after a time without a network. This has to be inside the chat's query.
 */
export function EphemeralChatPinger({ onRemoved, updateRateMs = TimeMs.MINUTE, ...props }: Props) {
  const environment = useRelayEnvironment()
  const refresh = useRefresh()
  const isAppActive = useIsAppActive()
  const isOpen = useIsLayerOpen()
  const me = useFragmentData(
    graphql`
      fragment EphemeralChatPinger_me on User {
        id
        currentEphemeralChat {
          id
        }
      }
    `,
    props.me,
  )
  const chat = useFragmentData(
    graphql`
      fragment EphemeralChatPinger_ephemeralChat on EphemeralChat {
        id
        gameShortCode
        entityType
        entityId
        topicId
      }
    `,
    props.ephemeralChat,
  )

  /** An answer that comes after the person has left must not bring them back. */
  const isWatched = useRef(false)
  useEffect(() => {
    isWatched.current = isOpen
    return () => {
      isWatched.current = false
    }
  }, [isOpen])

  /** When the backend last confirmed that the person is here. */
  const heardAt = useRef(0)

  const pollChatHeartbeat = useEffectEvent(async () => {
    const currentEphemeralChatId = me.currentEphemeralChat?.id
    try {
      const isHere =
        currentEphemeralChatId === chat.id &&
        (await EphemeralChatHeartbeatMutation.commit(environment))?.success
      if (!isHere) {
        if (!isWatched.current) return
        await JoinEphemeralChatMutation.commit(environment, { ...chat, currentEphemeralChatId })
      }
      heardAt.current = Date.now()
    } catch (error) {
      logError('EphemeralChatHeartbeatMutation', 'pollChatHeartbeat', 'EphemeralChatPinger', error)
      // The chat has ended, or the person is no longer allowed in it.
      if (getFailureKind(error) === 'refused') void refresh()
    }
  })
  // Phones stop the timer while the app is in the background.
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs at the start, and when the app goes to the background or returns
  useEffect(() => void pollChatHeartbeat(), [isAppActive])
  useOnNetworkRecovery(pollChatHeartbeat)
  useOnReturn(isOpen, pollChatHeartbeat)

  usePush(chat.topicId, PushJsonAction.UPDATE_EPHEMERAL_CHAT_MEMBERS, ({ userId, updateType }) => {
    if (userId !== me.id || updateType !== 'removed' || !isWatched.current) return
    // They had only been silent for too long, and are still here.
    if (Date.now() - heardAt.current > 2 * updateRateMs) return void pollChatHeartbeat()
    commitLocalUpdate(environment, (store) => {
      store.get(userId)?.setValue(null, 'currentEphemeralChat')
      removeMember(store, chat.id, userId)
    })
    isWatched.current = false
    onRemoved?.()
  })
  return <Poller key={updateRateMs} intervalTimeMs={updateRateMs} pollingFn={pollChatHeartbeat} />
}
