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

/** Adds somebody at the end of the list, unless they are in it already. */
export function addMember(chat: RecordProxy, user: RecordProxy): void {
  // For a field that is missing, each screen would send its query again.
  for (const detail of DETAILS) if (user.getValue(detail) === undefined) user.setValue(null, detail)
  const members = chat.getLinkedRecords(MEMBERS) ?? []
  if (members.some((member) => member?.getDataID() === user.getDataID())) return
  chat.setLinkedRecords([...members, user], MEMBERS)
}

/** Removes somebody who has left a chat, or joined another one. */
export function removeMember(store: RecordSourceProxy, chatId: string | undefined, userId: string): void {
  const chat = chatId ? store.get(chatId) : null
  const members = chat?.getLinkedRecords(MEMBERS)
  if (!members) return
  chat!.setLinkedRecords(
    members.filter((member) => member && member.getDataID() !== userId),
    MEMBERS,
  )
}

/** Adds somebody who has come. The push contains only their name, if that. */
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
