import type { Environment } from 'relay-runtime'
import { toMentionedUsers } from '@/chat/core/composer/pickers/toMentionedUsers'
import type { MentionedUser } from '@/chat/core/message/ChatMessage'
import { EVERYONE_MENTION } from '@/chat/core/message/EVERYONE_MENTION'
import { searchUsersInClub } from '../../members/searchUsersInClub'

interface Search {
  clubId: string
  search: string
  /** Whether the person may call all members at once. */
  mayCallEveryone: boolean
  signal?: AbortSignal
}

/** Whom somebody in a club may mean by "@an". The backend decides whose names fit. Rejects when the request fails. */
export async function searchMentions(
  environment: Environment,
  { clubId, search, mayCallEveryone, signal }: Search,
): Promise<MentionedUser[]> {
  const members = toMentionedUsers(await searchUsersInClub(environment, clubId, search, signal))
  const isEveryone = mayCallEveryone && EVERYONE_MENTION.username.startsWith(search.toLowerCase())
  return isEveryone ? [EVERYONE_MENTION, ...members] : members
}
