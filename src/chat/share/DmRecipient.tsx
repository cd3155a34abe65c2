import type { useConversation_channel$key } from '@/__generated__/useConversation_channel.graphql'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useToast } from '@/ui/toasts/ToastContext'
import { useBlockedUsers } from '@/users/blocked/BlockedUserContext'
import { ChannelType } from '../conversation/ChannelType'
import { ConversationAvatar } from '../list/ConversationAvatar'
import { useConversation } from '../list/useConversation'
import { type OnRecipientsSelected, ShareRecipientSource } from './ShareRecipient'
import { ShareRecipientRow } from './ShareRecipientRow'

interface Props {
  channel: useConversation_channel$key
  isSelected: boolean
  onRecipientsSelected: OnRecipientsSelected
}

/** One of the person's own conversations. As in the conversation itself, nothing goes to somebody whom they have blocked. */
export function DmRecipient({ channel, isSelected, onRecipientsSelected }: Props) {
  const { conversation, name, details } = useConversation(channel)
  const { t } = useTranslation()
  const { showErrorToast } = useToast()
  const { isUserBlocked } = useBlockedUsers()
  const { id, type, members } = conversation
  const pick = () => {
    if (type === ChannelType.DM_ONE_ONE && members.some((member) => isUserBlocked(member.id))) {
      return showErrorToast(t('YOU_CANNOT_DM_BLOCKED_USER'))
    }
    onRecipientsSelected(
      [{ channelId: id, channelName: name, channelType: type as ChannelType, clubId: '' }],
      ShareRecipientSource.DM,
    )
  }
  return (
    <ShareRecipientRow
      name={name}
      details={details}
      picture={<ConversationAvatar conversation={conversation} name={name} size={64} />}
      isSelected={isSelected}
      onPick={pick}
    />
  )
}
