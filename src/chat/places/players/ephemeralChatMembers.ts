import type { Environment, RecordProxy, RecordSourceProxy } from 'relay-runtime'
import { commitPush } from '@/core/graphql/createGraphQLEnvironment'

const MEMBERS = 'members'

/** What screens show of members, besides their names. */
const DETAILS = [
  'username',
  'avatarUrl',
  'isMyFriend',
  'hasPendingFriendInviteFromMe',
  'hasFriendRequestedMe',
]

/** Whoever comes stands in the list once, at its end. */
export function addMember(chat: RecordProxy, user: RecordProxy): void {
  // For a field that is missing, each screen would send its query again.
  for (const detail of DETAILS) if (user.getValue(detail) === undefined) user.setValue(null, detail)
  const members = chat.getLinkedRecords(MEMBERS) ?? []
  if (members.some((member) => member?.getDataID() === user.getDataID())) return
  chat.setLinkedRecords([...members, user], MEMBERS)
}

/** Whoever leaves a chat, or joins another one, is no longer a member. */
export function removeMember(store: RecordSourceProxy, chatId: string | undefined, userId: string): void {
  const chat = chatId ? store.get(chatId) : null
  const members = chat?.getLinkedRecords(MEMBERS)
  if (!members) return
  chat!.setLinkedRecords(
    members.filter((member) => member && member.getDataID() !== userId),
    MEMBERS,
  )
}

/** Somebody has come, of whom a push tells the name alone, if at all. */
export const addEphemeralChatMember = (
  environment: Environment,
  chatId: string,
  userId: string,
  name: string,
): void =>
  commitPush(environment, [MEMBERS], (store) => {
    const chat = store.get(chatId)
    if (!chat) return
    const user = store.get(userId) ?? store.create(userId, 'User').setValue(userId, 'id')
    addMember(chat, user.setValue(name || (user.getValue('displayName') ?? ''), 'displayName'))
  })

export const removeEphemeralChatMember = (environment: Environment, chatId: string, userId: string): void =>
  commitPush(environment, [MEMBERS], (store) => removeMember(store, chatId, userId))
