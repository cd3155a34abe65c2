import type { Environment } from 'relay-runtime'
import { toMentionedUsers } from '@/chat/core/composer/pickers/toMentionedUsers'
import type { MentionedUser } from '@/chat/core/message/ChatMessage'
import { EVERYONE_MENTION } from '@/chat/core/message/EVERYONE_MENTION'
import { searchUsersInClub } from '../../members/searchUsersInClub'

interface Search {
  clubId: string
  search: string
  /** Whether the person may notify all members at once. */
  mayCallEveryone: boolean
  signal?: AbortSignal
}

/**
 * Finds the people whom somebody in a club may mean by "@an". The backend decides which names match. Rejects if the
 * request fails.
 */
export async function searchMentions(
  environment: Environment,
  { clubId, search, mayCallEveryone, signal }: Search,
): Promise<MentionedUser[]> {
  const members = toMentionedUsers(await searchUsersInClub(environment, clubId, search, signal))
  const isEveryone = mayCallEveryone && EVERYONE_MENTION.username.startsWith(search.toLowerCase())
  return isEveryone ? [EVERYONE_MENTION, ...members] : members
}
