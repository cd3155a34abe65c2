import type { MentionedUser } from '../../message/ChatMessage'
import { type Member, toMentionedUsers } from './toMentionedUsers'

/** Finds whom somebody means by a part of their name. For conversations of which the app knows all members. */
export function findMembers(members: readonly Member[], search: string): MentionedUser[] {
  const isMeant = (name: string | null | undefined) => name?.toLowerCase().includes(search.toLowerCase())
  return toMentionedUsers(
    members.filter(({ username, displayName }) => isMeant(username) || isMeant(displayName)),
  )
}
