import { useEffect, useEffectEvent } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { ClubChannelPageMainContent_channel$key } from '@/__generated__/ClubChannelPageMainContent_channel.graphql'
import type { ClubChannelPageMainContent_club$key } from '@/__generated__/ClubChannelPageMainContent_club.graphql'
import type { ClubChannelPageMainContent_me$key } from '@/__generated__/ClubChannelPageMainContent_me.graphql'
import { useReadMarker } from '@/chat/core/presence/useReadMarker'
import { SLOW_MODE_MS } from '@/chat/core/sending/SLOW_MODE_MS'
import { useChatTarget } from '@/chat/core/useChatTarget'
import { trackAction } from '@/core/analytics/trackAction'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useRefreshOnReturn } from '@/core/graphql/useRefreshOnReturn'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { useClubsPageBaseRoute } from '@/core/navigation/routes/ClubsPageBaseRouteContext'
import { getClubChannelPath } from '@/core/navigation/routes/clubPaths'
import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { useRefreshOnPush } from '@/core/realtime/useRefreshOnPush'
import { logError } from '@/core/reporting/logError'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { usePageTitle } from '@/ui/pages/PageTitleContext'
import { ReportContext } from '@/ui/people/ReportContext'
import { UIText } from '@/ui/text/UIText'
import { ClubPermission } from '../../roles/ClubPermission'
import { useClubPermissions } from '../../roles/ClubPermissionsContext'
import { ChannelSettingsEllipsis } from '../menu/ChannelSettingsEllipsis'
import { ReadMentionsMutation } from './ReadMentionsMutation'
import { SendChatMessageMutation } from './SendChatMessageMutation'
import { searchChannelsInClub } from './searchChannelsInClub'
import { searchMentions } from './searchMentions'
import { useEveryoneQuestion } from './useEveryoneQuestion'

const QuillmarChat = lazyPart(
  async () => ({ default: (await import('@/chat/core/QuillmarChat')).QuillmarChat }),
  UIDelayedSpinner,
)

interface Props {
  me: ClubChannelPageMainContent_me$key
  club: ClubChannelPageMainContent_club$key
  channel: ClubChannelPageMainContent_channel$key
  /** Leads back to the group. */
  close: () => void
}

/** The chat of a group's text channel, with what each member may do there. */
export function ClubChannelPageMainContent(props: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { hasPermission } = useClubPermissions()
  const me = useFragmentData(
    graphql`
      fragment ClubChannelPageMainContent_me on User {
        isSuperAdmin
        ...QuillmarChat_me
      }
    `,
    props.me,
  )
  const club = useFragmentData(
    graphql`
      fragment ClubChannelPageMainContent_club on Club {
        id
        game
        amIMember
        members {
          totalCount
        }
        ...ChannelSettingsEllipsis_club
      }
    `,
    props.club,
  )
  const channel = useFragmentData(
    graphql`
      fragment ClubChannelPageMainContent_channel on Channel {
        id
        name
        topicId
        isReadOnly
        isSlowModeEnabled
        ...ChannelSettingsEllipsis_channel
        ...QuillmarChat_quillmarChannel
      }
    `,
    props.channel,
  )
  usePageTitle(`#${channel.name}`)

  const trackOpening = useEffectEvent(() => {
    const action = { actionType: 'OpenTextChannel', jsonPayload: { clubId: club.id, channelId: channel.id } }
    void trackAction(environment, action, 'onBeforeChatLoad', 'ClubChannelPageMainContent')
  })
  useEffect(() => trackOpening(), [])

  useRefreshOnReturn()
  useRefreshOnPush(channel.topicId, PushJsonAction.REFRESH_CHANNEL)

  const path = getClubChannelPath(club.id, channel.id, useClubsPageBaseRoute())
  const { target, jumpToMessage } = useChatTarget(path)
  const markAsRead = useReadMarker(channel.id, ReadMentionsMutation, 'ReadMentionsMutation')
  const everyoneQuestion = useEveryoneQuestion(club.members?.totalCount)
  const mayCallEveryone = hasPermission(ClubPermission.ELEVATED_CHAT)

  return (
    <>
      <ChannelSettingsEllipsis
        club={club}
        channel={channel}
        jumpToMessage={jumpToMessage}
        close={props.close}
      />
      {everyoneQuestion.dialog}
      <QuillmarChat
        key={channel.id}
        me={me}
        quillmarChannel={channel}
        publishMessage={async (message, files) => {
          try {
            const sent = await SendChatMessageMutation.commit(environment, channel.id, message, files)
            return sent?.chatv2MessageId
          } catch (failure) {
            logError('publishMessage', 'publishMessage', 'ClubChannelPageMainContent', failure)
            throw failure
          }
        }}
        reportContext={ReportContext.CLUB_CHAT}
        readOnly={
          !mayCallEveryone &&
          (channel.isReadOnly ||
            (!club.amIMember && <UIText color="medium">{t('ONLY_MEMBERS_CAN_WRITE_HERE')}</UIText>))
        }
        isVisitor={!club.amIMember}
        rateLimitMs={channel.isSlowModeEnabled ? SLOW_MODE_MS : undefined}
        target={target}
        jumpToMessage={jumpToMessage}
        initialStateMessage={`${t('WELCOME_TO_CHANNELNAME', { channelName: `#${channel.name}` })} 👋`}
        placeholder={t('SEND_A_MESSAGE')}
        fetchMentionSuggestions={(search, signal) =>
          searchMentions(environment, { clubId: club.id, search, mayCallEveryone, signal })
        }
        fetchHashtagSuggestions={(search, signal) =>
          searchChannelsInClub(environment, club.id, search, signal)
        }
        canAdminDeleteMessage={me.isSuperAdmin || hasPermission(ClubPermission.MODERATE_CHAT)}
        enablePinnedMessages={hasPermission(ClubPermission.MANAGE_CHANNELS)}
        onBeforeSendMessage={everyoneQuestion.onBeforeSendMessage}
        onChatLoaded={markAsRead}
        // The backend counts a mention if the person has last looked at another channel on another device.
        onNewChatMessage={({ chatv2MessageId, metadata }, wasAdded) => {
          if (wasAdded && metadata.mentions?.length) markAsRead(chatv2MessageId)
        }}
        game={club.game ?? undefined}
      />
    </>
  )
}
