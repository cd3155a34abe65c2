import { useTranslation } from '@/core/i18n/useTranslation'
import type { ChannelType } from '../conversation/ChannelType'
import { ConversationAvatar } from '../conversation/ConversationAvatar'
import { type Conversation, describeConversation } from '../conversation/describeConversation'
import { type OnRecipientsSelected, ShareRecipientSource } from './ShareRecipient'
import { ShareRecipientRow } from './ShareRecipientRow'

interface Props {
  channel: Conversation
  isSelected: boolean
  onRecipientsSelected: OnRecipientsSelected
}

/** One of the person's own conversations. */
export function DmRecipient({ channel, isSelected, onRecipientsSelected }: Props) {
  const { id, type } = channel
  const { name, avatarUrl, details } = describeConversation(channel, useTranslation().t)
  const pick = () =>
    onRecipientsSelected(
      [{ channelId: id, channelName: name, channelType: type as ChannelType | '', clubId: '' }],
      ShareRecipientSource.DM,
    )
  return (
    <ShareRecipientRow
      name={name}
      details={details}
      picture={<ConversationAvatar conversation={channel} name={name} avatarUrl={avatarUrl} size={64} />}
      isSelected={isSelected}
      onPick={pick}
    />
  )
}
