import { matchesSearch } from '@/core/text/matchesSearch'
import type { MentionedUser } from '../../message/ChatMessage'
import { type Member, toMentionedUsers } from './toMentionedUsers'

/** Finds whom somebody means by a part of their name. For conversations of which the app knows all members. */
export const findMembers = (members: readonly Member[], search: string): MentionedUser[] =>
  toMentionedUsers(
    members.filter(({ username, displayName }) => matchesSearch(search, [username, displayName])),
  )
