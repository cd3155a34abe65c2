import { useContext } from 'react'
import type { Person } from '@/ui/people/PeopleContext'
import { MembersContext } from '../MembersContext'
import type { ChatSender } from '../message/ChatMessage'

/**
 * Says who the sender of a message is. Members of the conversation are as they are now, all others as the message has
 * them.
 */
export function useSender(): (sender: ChatSender) => Person {
  const members = useContext(MembersContext)
  return ({ id, name, avatar, badges }) =>
    members.find((member) => member.id === id) ?? { id, displayName: name, avatarUrl: avatar, badges }
}
