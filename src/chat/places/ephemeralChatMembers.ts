import { commitLocalUpdate, type Environment, type RecordSourceProxy } from 'relay-runtime'

/** Whoever leaves a chat, or joins another one, is no member any more. */
export function removeMember(store: RecordSourceProxy, chatId: string | undefined, userId: string): void {
  const chat = chatId ? store.get(chatId) : null
  const members = chat?.getLinkedRecords('members')
  if (!members) return
  chat!.setLinkedRecords(
    members.filter((member) => member && member.getDataID() !== userId),
    'members',
  )
}

/** What is shown of members. A push tells only the name of one. */
const OTHER_FIELDS = [
  'username',
  'avatarUrl',
  'isMyFriend',
  'hasPendingFriendInviteFromMe',
  'hasFriendRequestedMe',
]

export const addEphemeralChatMember = (
  environment: Environment,
  chatId: string,
  userId: string,
  name: string,
): void =>
  commitLocalUpdate(environment, (store) => {
    const chat = store.get(chatId)
    if (!chat) return
    let user = store.get(userId)
    if (!user) {
      user = store.create(userId, 'User').setValue(userId, 'id')
      // Every reader would ask its whole page anew for a field that is missing.
      for (const field of OTHER_FIELDS) user.setValue(null, field)
    }
    user.setValue(name, 'displayName')
    const members = chat.getLinkedRecords('members') ?? []
    if (members.some((member) => member?.getDataID() === userId)) return
    chat.setLinkedRecords([...members, user], 'members')
  })

export const removeEphemeralChatMember = (environment: Environment, chatId: string, userId: string): void =>
  commitLocalUpdate(environment, (store) => removeMember(store, chatId, userId))
