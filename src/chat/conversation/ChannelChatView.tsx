import { debounce } from 'es-toolkit'
import { useCallback, useMemo, useState } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { ChannelChatView_channel$key } from '@/__generated__/ChannelChatView_channel.graphql'
import type { ChannelChatView_me$key } from '@/__generated__/ChannelChatView_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { isEmbedded } from '@/core/host/hostBridge'
import { useTranslation } from '@/core/i18n/useTranslation'
import { QueryKeys } from '@/core/navigation/routes/QueryKeys'
import { useRouter } from '@/core/navigation/useRouter'
import { logError } from '@/core/reporting/logError'
import { TimeMs } from '@/core/time/TimeMs'
import { ReportContext } from '@/ui/people/ReportContext'
import { UINavPane } from '@/ui/slides/UINavPane'
import { useBlockedUsers } from '@/users/blocked/BlockedUserContext'
import { findMembers } from '../core/composer/pickers/findMembers'
import type { ChatMessage } from '../core/message/ChatMessage'
import { QuillmarChat } from '../core/QuillmarChat'
import { ChannelType } from './ChannelType'
import { DMChatActionsLeft } from './DMChatActionsLeft'
import { describeConversation } from './describeConversation'
import { ReadDirectMessageMutation } from './ReadDirectMessageMutation'
import { SendDirectMessageMutation } from './SendDirectMessageMutation'

interface Props {
  me: ChannelChatView_me$key
  channel: ChannelChatView_channel$key
  onClickBack: () => void
}

/** A conversation between two people or in a group. */
export function ChannelChatView({ onClickBack, ...refs }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { search } = useRouter().location
  const { isUserBlocked, hasUserBlockedMe } = useBlockedUsers()
  const me = useFragmentData(
    graphql`
      fragment ChannelChatView_me on User {
        id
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
          id
          username
          displayName
          avatarUrl
        }
        ...QuillmarChat_quillmarChannel
      }
    `,
    refs.channel,
  )
  const { name } = describeConversation(channel, t)
  const [partner] = channel.members
  const isBlocked = channel.type === ChannelType.DM_ONE_ONE && partner && isUserBlocked(partner.id)

  const [targetMessageId, setTargetMessageId] = useState(
    () => new URLSearchParams(search).get(QueryKeys.messages.channel.messageId) ?? undefined,
  )
  const jumpToMessage = useCallback((id: string) => setTargetMessageId(id), [])

  const shouldHideMessage = useCallback(
    ({ sender }: ChatMessage) => isUserBlocked(sender.id) || hasUserBlockedMe(sender.id),
    [isUserBlocked, hasUserBlockedMe],
  )
  const markAsRead = useMemo(
    () =>
      debounce(
        () =>
          ReadDirectMessageMutation.commit(environment, channel.id).catch((error) =>
            logError('ReadDirectMessageMutation', 'onChatLoaded', 'ChannelChatView', error),
          ),
        TimeMs.SECOND,
      ),
    [environment, channel.id],
  )

  return (
    <UINavPane title={name} onClickBack={onClickBack} scrollable={false} respectSafeArea={!isEmbedded}>
      <QuillmarChat
        me={me}
        quillmarChannel={channel}
        publishMessage={async (message, files) => {
          const sent = await SendDirectMessageMutation.commit(environment, channel.id, message, files)
          return sent?.chatv2MessageId
        }}
        reportContext={ReportContext.DM_CHAT}
        shouldHideMessage={shouldHideMessage}
        readOnly={isBlocked}
        targetMessageId={targetMessageId}
        jumpToMessage={jumpToMessage}
        initialStateMessage={`${t('BEGINNING_OF_CONVERSATION')} ${name}. ${t('SAY_HI')} 👋`}
        placeholder={t('MESSAGE_USER', { username: name })}
        fetchMentionSuggestions={async (search) => findMembers(channel.members, search)}
        enablePinnedMessages
        onChatLoaded={markAsRead}
        composerActions={<DMChatActionsLeft />}
        onNewChatMessage={({ sender }, wasAdded) => {
          if (wasAdded && sender.id !== me.id) markAsRead()
        }}
      />
    </UINavPane>
  )
}
