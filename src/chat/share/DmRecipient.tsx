import type { useConversation_channel$key } from '@/__generated__/useConversation_channel.graphql'
import type { ChannelType } from '../conversation/ChannelType'
import { ConversationAvatar } from '../list/ConversationAvatar'
import { useConversation } from '../list/useConversation'
import { type OnRecipientsSelected, ShareRecipientSource } from './ShareRecipient'
import { ShareRecipientRow } from './ShareRecipientRow'

interface Props {
  channel: useConversation_channel$key
  isSelected: boolean
  onRecipientsSelected: OnRecipientsSelected
}

/** One of the person's own conversations. */
export function DmRecipient({ channel, isSelected, onRecipientsSelected }: Props) {
  const { conversation, name, details } = useConversation(channel)
  const { id, type } = conversation
  const pick = () =>
    onRecipientsSelected(
      [{ channelId: id, channelName: name, channelType: type as ChannelType, clubId: '' }],
      ShareRecipientSource.DM,
    )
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
