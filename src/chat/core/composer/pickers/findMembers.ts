import type { MentionedUser } from '../../message/ChatMessage'

interface Member {
  readonly id: string
  readonly username?: string | null
  readonly displayName?: string | null
  readonly avatarUrl?: string | null
  readonly amIBlocked?: boolean
}

/** Finds whom somebody means by a part of their name. For conversations of which the app knows all members. */
export function findMembers(members: readonly Member[], search: string): MentionedUser[] {
  const isMeant = (name: string) => name.toLowerCase().includes(search.toLowerCase())
  return members.flatMap(({ id, username, displayName, avatarUrl, amIBlocked }) =>
    username && (isMeant(username) || isMeant(displayName ?? ''))
      ? { id, username, displayName: displayName ?? username, avatarUrl: avatarUrl ?? undefined, amIBlocked }
      : [],
  )
}
