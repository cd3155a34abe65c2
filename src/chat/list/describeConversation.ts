import { joinList } from '@/core/i18n/joinTexts'
import type { Translate } from '@/core/i18n/useTranslation'
import type { Person } from '@/ui/people/PeopleContext'
import { ChannelType } from '../conversation/ChannelType'

/** A conversation from the backend. `members` leaves out the current user. */
export interface Conversation {
  readonly id: string
  readonly name: string
  readonly type: string
  readonly avatarUrl?: string | null
  readonly members: readonly Person[]
}

/** For example "Ada, Bruno + 3". People without a name are counted among the others. */
export function formatNameList(names: readonly string[]): string {
  const first = names.filter(Boolean).slice(0, 2)
  const others = names.length - first.length
  return joinList(first) + (first.length && others ? ` + ${others}` : '')
}

/** What a conversation is called: a group by its own name, direct messages by the other person's. */
export function describeConversation(
  { name, type, members }: Conversation,
  getName: (person: Person) => string,
  t: Translate,
) {
  if (type === ChannelType.DM_GROUP) {
    const count = members.length + 1
    return {
      name: name || formatNameList(members.map(getName)),
      details: t('MEMBER_COUNT', { count }),
    }
  }
  const [other] = members
  if (!other) return { name: '', details: '' }
  const handle = other.username || other.displayName
  return { name: getName(other), details: handle ? `@${handle}` : '' }
}
