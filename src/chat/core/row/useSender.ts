import { useContext } from 'react'
import type { Person } from '@/ui/people/PeopleContext'
import { MembersContext } from '../MembersContext'
import type { ChatSender } from '../message/ChatMessage'

/**
 * Returns a function that says who the sender of a message is: members of the conversation as they are now, everybody
 * else as the message describes them.
 */
export function useSender(): (sender: ChatSender) => Person {
  const members = useContext(MembersContext)
  return ({ id, name, avatar, badges }) =>
    members.find((member) => member.id === id) ?? { id, displayName: name, avatarUrl: avatar, badges }
}
