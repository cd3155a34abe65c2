import { useEffect, useEffectEvent, useRef } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import { commitLocalUpdate } from 'relay-runtime'
import type { EphemeralChatPinger_ephemeralChat$key } from '@/__generated__/EphemeralChatPinger_ephemeralChat.graphql'
import type { EphemeralChatPinger_me$key } from '@/__generated__/EphemeralChatPinger_me.graphql'
import { useIsAppActive } from '@/core/device/useIsAppActive'
import { getFailureKind } from '@/core/graphql/getFailureKind'
import { useRefresh } from '@/core/graphql/QueryViewContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useOnNetworkReturn } from '@/core/http/useOnNetworkReturn'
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
  /** They have left on another device, or have joined another chat there. They are not taken back. */
  onRemoved?: () => void
  updateRateMs?: number
}

/**
 * Keeps the person in the chat that they look at. They may not be in it yet, when a link has led there, or no more, after a
 * time without a network. It stands in the chat's query.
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

  /** When the backend has last confirmed that the person is here. */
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
      // The chat has ended, or is not for them any more.
      if (getFailureKind(error) === 'refused') void refresh()
    }
  })
  // Phones stop the timer while the app is in the background.
  // biome-ignore lint/correctness/useExhaustiveDependencies: it is called at the beginning and after each change
  useEffect(() => void pollChatHeartbeat(), [isAppActive])
  useOnNetworkReturn(pollChatHeartbeat)
  useOnReturn(isOpen, pollChatHeartbeat)

  usePush(chat.topicId, PushJsonAction.UPDATE_EPHEMERAL_CHAT_MEMBERS, ({ userId, updateType }) => {
    if (userId !== me.id || updateType !== 'removed' || !isWatched.current) return
    // They were only silent for too long, and go on here.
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
