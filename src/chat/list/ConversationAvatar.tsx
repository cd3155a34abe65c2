import { SplitAvatar } from '@/ui/people/SplitAvatar'
import { UIAvatar } from '@/ui/people/UIAvatar'
import { ChannelType } from '../conversation/ChannelType'
import type { Conversation } from './describeConversation'

interface Props {
  conversation: Pick<Conversation, 'type' | 'members'>
  /** As `describeConversation` gives them. */
  name: string
  avatarUrl?: string | null
  /** In px. */
  size: number
}

/** The picture of a conversation. A group without one shows its members. */
export const ConversationAvatar = ({ conversation: { type, members }, name, avatarUrl, size }: Props) =>
  type === ChannelType.DM_GROUP && !avatarUrl ? (
    <SplitAvatar avatarUrls={members.map((member) => member.avatarUrl ?? '')} size={size} />
  ) : (
    <UIAvatar avatarUrl={avatarUrl} name={name} size={size} allowRandomBgColor />
  )
