import type { Translate } from '@/core/i18n/useTranslation'
import { getPersonName, type Person } from '@/ui/people/usePersonName'
import { ChannelType } from '../conversation/ChannelType'

interface Member extends Person {
  readonly id?: string
  readonly avatarUrl?: string | null
}

/** A conversation from the backend. `members` leaves out the current user. */
export interface Conversation {
  readonly id: string
  readonly name: string
  readonly type: string
  readonly avatarUrl?: string | null
  readonly members: readonly Member[]
}

/** "Ada, Bruno + 3" */
export const formatNameList = (names: readonly string[]): string =>
  names.slice(0, 2).join(', ') + (names.length > 2 ? ` + ${names.length - 2}` : '')

/** How a conversation is shown: a group by its own name and picture, direct messages by the other person's. */
export function describeConversation({ name, type, avatarUrl, members }: Conversation, t: Translate) {
  if (type === ChannelType.DM_GROUP) {
    return {
      name: name || formatNameList(members.map(getPersonName)),
      avatarUrl,
      details: `${members.length + 1} ${t('MEMBERS').toLocaleLowerCase()}`,
    }
  }
  const [other] = members
  if (!other) return { name: '', avatarUrl: '', details: '' }
  const handle = other.username || other.displayName
  return { name: getPersonName(other), avatarUrl: other.avatarUrl, details: handle ? `@${handle}` : '' }
}
