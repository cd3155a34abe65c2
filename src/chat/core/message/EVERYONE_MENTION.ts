import type { MentionedUser } from './ChatMessage'

/** Stands for all members of a group, where a message can mention them all at once. */
export const EVERYONE_MENTION: MentionedUser = { id: '@everyone', username: 'everyone' }

export const isSpecialMentionId = (id: string): boolean => id === EVERYONE_MENTION.id
