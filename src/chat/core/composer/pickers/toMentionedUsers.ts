import type { MentionedUser } from '../../message/ChatMessage'

export interface Member {
  readonly id: string
  readonly username?: string | null
  readonly displayName?: string | null
  readonly avatarUrl?: string | null
  readonly amIBlocked?: boolean
}

/** People as a message names them. Those without a username can't be mentioned. */
export const toMentionedUsers = (members: readonly Member[]): MentionedUser[] =>
  members.flatMap(({ id, username, displayName, avatarUrl, amIBlocked }) =>
    username
      ? { id, username, displayName: displayName || username, avatarUrl: avatarUrl ?? undefined, amIBlocked }
      : [],
  )
