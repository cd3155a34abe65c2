import { MembersAvatar } from '@/ui/people/MembersAvatar'
import { PersonAvatar } from '@/ui/people/PersonAvatar'
import { UIAvatar } from '@/ui/people/UIAvatar'
import { ChannelType } from '../conversation/ChannelType'
import type { Conversation } from './describeConversation'

interface Props {
  conversation: Pick<Conversation, 'type' | 'members' | 'avatarUrl'>
  /** As returned by `describeConversation`. */
  name: string
  /** In px. */
  size: number
}

/** The picture of a conversation. A group without one shows its members. */
export function ConversationAvatar({ conversation, name, size }: Props) {
  const { type, members, avatarUrl } = conversation
  if (type !== ChannelType.DM_GROUP) return <PersonAvatar person={members[0] ?? {}} size={size} />
  if (!avatarUrl) return <MembersAvatar members={members} size={size} />
  return <UIAvatar avatarUrl={avatarUrl} name={name} size={size} allowRandomBgColor />
}
