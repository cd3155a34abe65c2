import { matchesSearch } from '@/core/text/matchesSearch'
import { usePeople } from '@/ui/people/PeopleContext'
import type { MentionedUser } from '../../message/ChatMessage'
import { type Member, toMentionedUsers } from './toMentionedUsers'

/**
 * Returns a function that finds members by part of their name. For conversations in which the app knows all members.
 */
export function useMemberSearch(): (members: readonly Member[], search: string) => MentionedUser[] {
  const { getNames } = usePeople()
  return (members, search) =>
    toMentionedUsers(members.filter((member) => matchesSearch(search, getNames(member))))
}
