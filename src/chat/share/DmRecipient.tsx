import { useTranslation } from '@/core/i18n/useTranslation'
import { SplitAvatar } from '@/ui/people/SplitAvatar'
import { UIAvatar } from '@/ui/people/UIAvatar'
import { ChannelType } from '../conversation/ChannelType'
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
  const { id, type, members } = channel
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
      picture={
        type === ChannelType.DM_GROUP && !avatarUrl ? (
          <SplitAvatar avatarUrls={members.map((member) => member.avatarUrl ?? '')} size={64} />
        ) : (
          <UIAvatar avatarUrl={avatarUrl} name={name} size={64} allowRandomBgColor />
        )
      }
      isSelected={isSelected}
      onPick={pick}
    />
  )
}
