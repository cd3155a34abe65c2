import { useMemo, useState } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { ChannelChatView_channel$key } from '@/__generated__/ChannelChatView_channel.graphql'
import type { ChannelChatView_me$key } from '@/__generated__/ChannelChatView_me.graphql'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { GraphQLErrorCode } from '@/core/graphql/GraphQLErrorCode'
import { getErrorCode } from '@/core/graphql/getErrorCode'
import { REFUSAL_WITHOUT_REASON } from '@/core/graphql/graphQLErrors'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { embeddedClientInfo } from '@/core/host/hostBridge'
import { joinSentences } from '@/core/i18n/joinTexts'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { getDmChannelPath } from '@/core/navigation/routes/messagePaths'
import { logError } from '@/core/reporting/logError'
import { HeaderPicture } from '@/ui/pages/HeaderPicture'
import { usePageTitle } from '@/ui/pages/PageTitleContext'
import { PersonAvatar } from '@/ui/people/PersonAvatar'
import { ReportContext } from '@/ui/people/ReportContext'
import { usePersonName } from '@/ui/people/usePersonName'
import { useBlockedUsers } from '@/users/blocked/BlockedUserContext'
import { isBlockedNow } from '@/users/blocked/isBlockedNow'
import { useMemberSearch } from '../core/composer/pickers/useMemberSearch'
import { MembersContext } from '../core/MembersContext'
import { useMessagesOptions } from '../core/MessagesContext'
import { useReadMarker } from '../core/presence/useReadMarker'
import { QuillmarChat } from '../core/QuillmarChat'
import { useChatTarget } from '../core/useChatTarget'
import { describeConversation } from '../list/describeConversation'
import { MessageRequestOptions } from '../requests/MessageRequestOptions'
import { BlockedUserDmBanner } from './BlockedUserDmBanner'
import { ChannelType } from './ChannelType'
import { DMSettingsButton } from './DMSettingsButton'
import { DMLocationShareButton } from './live-location/DMLocationShareButton'
import { ReadDirectMessageMutation } from './ReadDirectMessageMutation'
import { SendDirectMessageMutation } from './SendDirectMessageMutation'
import { useOpenTracking } from './useOpenTracking'

interface Props {
  me: ChannelChatView_me$key
  channel: ChannelChatView_channel$key
  close: () => void
}

/** A conversation between two people or in a group. */
export function ChannelChatView({ close, ...refs }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { isInteractive } = useQuillmarPage()
  const { isInGame, disableStickers } = useMessagesOptions()
  const findMembers = useMemberSearch()
  const { hasFeatureFlag } = useFeatureFlags()
  const { isUserBlocked } = useBlockedUsers()
  const me = useFragmentData(
    graphql`
      fragment ChannelChatView_me on User {
        ...personFields @relay(mask: false)
        pendingMessageRequests {
          id
          channel {
            id
          }
        }
        ...DMLocationShareButton_me
        ...QuillmarChat_me
      }
    `,
    refs.me,
  )
  const channel = useFragmentData(
    graphql`
      fragment ChannelChatView_channel on Channel {
        id
        name
        type
        members {
          ...personFields @relay(mask: false)
        }
        ...DMSettingsPane_channel
        ...DMLocationShareButton_channel
        ...QuillmarChat_quillmarChannel
      }
    `,
    refs.channel,
  )
  const members = useMemo(
    () => [me, ...channel.members.filter(({ id }) => id !== me.id)],
    [me, channel.members],
  )
  const others = members.slice(1)
  const { name } = describeConversation({ ...channel, members: others }, usePersonName(), t)
  usePageTitle(name)
  useOpenTracking(channel)

  const pending = me.pendingMessageRequests.find((request) => request.channel?.id === channel.id)
  const [request, setRequest] = useState(pending)
  // A declined request is gone while its page slides away, but nobody should see a composer there instead.
  if (isInteractive && request !== pending) setRequest(pending)
  const [partner] = others
  const isBetweenTwo = channel.type === ChannelType.DM_ONE_ONE
  const isBlocked = isBetweenTwo && partner && isUserBlocked(partner.id)

  const { target, jumpToMessage } = useChatTarget(getDmChannelPath(channel.id))
  const markAsRead = useReadMarker(channel.id, ReadDirectMessageMutation, 'ReadDirectMessageMutation')

  const renderReadOnly = () => {
    if (request) {
      return (
        <MessageRequestOptions
          messageRequestId={request.id}
          channelId={channel.id}
          stranger={partner}
          isGroup={!isBetweenTwo}
          close={close}
        />
      )
    }
    return isBlocked && <BlockedUserDmBanner userId={partner.id} />
  }

  return (
    <MembersContext value={members}>
      {isInGame && isBetweenTwo && partner && (
        <HeaderPicture>
          <PersonAvatar person={partner} size={28} opensProfile reportContext={ReportContext.DM_CHAT} />
        </HeaderPicture>
      )}
      <DMSettingsButton channel={channel} jumpToMessage={jumpToMessage} closeConversation={close} />
      <QuillmarChat
        me={me}
        quillmarChannel={channel}
        publishMessage={async (message, files) => {
          // The app may try this again after the person has blocked the other one.
          if (isBetweenTwo && partner && isBlockedNow(environment, partner.id)) throw REFUSAL_WITHOUT_REASON
          try {
            const sent = await SendDirectMessageMutation.commit(environment, channel.id, message, files)
            return sent?.chatv2MessageId
          } catch (failure) {
            // Inside a game, a message that was refused is not a failure of the app.
            if (!isInGame || getErrorCode(failure) !== GraphQLErrorCode.DM_SEND_REJECTED)
              logError('publishMessage', 'publishMessage', 'ChannelChatView', failure)
            throw failure
          }
        }}
        reportContext={ReportContext.DM_CHAT}
        readOnly={renderReadOnly()}
        isVisitor={request !== undefined}
        composerAction={
          hasFeatureFlag(FeatureFlag.DM_LOCATION_SHARE) && <DMLocationShareButton me={me} channel={channel} />
        }
        target={target}
        jumpToMessage={jumpToMessage}
        initialStateMessage={joinSentences(t('BEGINNING_OF_CONVERSATION', { name }), `${t('SAY_HI')} 👋`)}
        placeholder={t('MESSAGE_USER', { username: name })}
        fetchMentionSuggestions={async (search) => findMembers(others, search)}
        enablePinnedMessages={!request}
        onChatLoaded={markAsRead}
        game={embeddedClientInfo.Game}
        disableStickers={disableStickers}
        onNewChatMessage={({ sender, chatv2MessageId }, wasAdded) => {
          if (wasAdded && sender.id !== me.id) markAsRead(chatv2MessageId)
        }}
      />
    </MembersContext>
  )
}
