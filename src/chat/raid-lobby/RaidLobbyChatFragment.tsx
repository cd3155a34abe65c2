import { useEffect, useEffectEvent, useState } from 'react'
import { graphql } from 'react-relay'
import type { RaidLobbyChatFragment_ephemeralChat$key } from '@/__generated__/RaidLobbyChatFragment_ephemeralChat.graphql'
import type { RaidLobbyChatFragment_me$key } from '@/__generated__/RaidLobbyChatFragment_me.graphql'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { useRefresh } from '@/core/graphql/QueryViewContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { TimeMs } from '@/core/time/TimeMs'
import { toDeviceTime } from '@/core/time/toDeviceTime'
import { getTimeQueueing } from '@/raids/team-up/status/getTimeQueueing'
import { findHost } from '@/raids/team-up/status/TeamUpFragment'
import { useDialog } from '@/ui/dialogs/useDialog'
import { ReportContext } from '@/ui/people/ReportContext'
import { EphemeralChatView } from '../places/EphemeralChatView'
import { RaidChatMessage } from './RaidChatMessage'
import { RaidLobbyChatHeader } from './RaidLobbyChatHeader'
import { RaidOverDialog } from './RaidOverDialog'
import { useHostCheck } from './useHostCheck'
import { useLeavingRaid } from './useLeavingRaid'

/** People who open the chat later find nobody there any more. */
const CHAT_OPEN_MS = 15 * TimeMs.MINUTE

interface Props {
  me: RaidLobbyChatFragment_me$key
  ephemeralChat: RaidLobbyChatFragment_ephemeralChat$key
}

/** The chat of the people who play a raid together. */
export function RaidLobbyChatFragment(props: Props) {
  const { t } = useTranslation()
  const refresh = useRefresh()
  const { trackClientTeamUpAction } = useAnalytics()
  const me = useFragmentData(
    graphql`
      fragment RaidLobbyChatFragment_me on User {
        id
        currentEphemeralChat {
          id
        }
        mrlRaidLobbyStatus {
          queueingSince
          lobby {
            id
            statusTimestamp
            members {
              id
              userId
              hostStatus
            }
            mapObject {
              id
            }
          }
        }
        ...EphemeralChatView_me
        ...RaidLobbyChatHeader_me
      }
    `,
    props.me,
  )
  const chat = useFragmentData(
    graphql`
      fragment RaidLobbyChatFragment_ephemeralChat on EphemeralChat {
        id
        topicId
        members {
          id
        }
        ...EphemeralChatHeader_ephemeralChat
        ...EphemeralChatView_ephemeralChat
      }
    `,
    props.ephemeralChat,
  )
  const { queueingSince, lobby } = me.mrlRaidLobbyStatus ?? {}
  const hostId = findHost(lobby)?.userId
  const facts = {
    isHost: hostId === me.id,
    dropId: lobby?.mapObject?.id ?? '',
    lobbyId: lobby?.id ?? '',
    ephemeralChatId: chat.id,
    userIds: (chat.members ?? []).map(({ id }) => id),
  }
  const { leave, findAnotherRaid, isLeaving } = useLeavingRaid({
    lobbyId: facts.lobbyId,
    currentChatId: me.currentEphemeralChat?.id ?? '',
    onLeave: () => void trackClientTeamUpAction('TeamUpV2LeaveRaidChat', facts),
  })

  const [hasClosed] = useState(
    () => lobby != null && Date.now() - toDeviceTime(lobby.statusTimestamp) >= CHAT_OPEN_MS,
  )
  const ways = { findAnotherRaid, leave }
  const hostLeft = useDialog((_, controls) => (
    <RaidOverDialog {...controls} {...ways} title={t('THE_HOST_HAS_LEFT')} />
  ))
  const closed = useDialog((_, controls) => (
    <RaidOverDialog {...controls} {...ways} title={t('RAID_CHAT_HAS_CLOSED')} />
  ))

  const begin = useEffectEvent(() => {
    void trackClientTeamUpAction('TeamUpV2JoinRaidChat', {
      ...facts,
      timeQueueing: getTimeQueueing(queueingSince),
    })
    if (!hostId) hostLeft.open()
    if (hasClosed) closed.open()
  })
  useEffect(() => begin(), [])

  const checkHost = useHostCheck({
    topicId: chat.topicId,
    isOver: hostLeft.isOpen,
    onHostLeft: () => !isLeaving.current && hostLeft.open(),
  })

  return (
    <>
      <EphemeralChatView
        me={me}
        ephemeralChat={chat}
        header={<RaidLobbyChatHeader me={me} ephemeralChat={chat} hasClosed={hasClosed} leave={leave} />}
        onRemoved={() => !isLeaving.current && void refresh()}
        onMemberLeave={checkHost}
        reportContext={ReportContext.RAID_LOBBY_CHAT}
        initialStateMessage={`${t('SAY_HI')} 👋`}
        readOnly={<RaidChatMessage />}
        raidLobbyHostUserId={hostId}
      />
      {hostLeft.dialog}
      {closed.dialog}
    </>
  )
}
