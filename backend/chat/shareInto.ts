import { randomUUID } from 'node:crypto'
import type { Person } from '../accounts/people'
import { signedIn } from '../accounts/signedIn'
import type { Club } from '../clubs/Club'
import { getClubPermissions, getTextChannels } from '../clubs/Club'
import { Refusal } from '../graphql/Refusal'
import type { Context } from '../subject'
import type { BackendData } from '../subjects'
import type { Message } from './chat'
import { openConversation } from './openConversation'

/** The id of a friend stands for the conversation with them, which is created for the first message. */
const findConversation = (data: BackendData, { id: myId }: Person, id: string): string =>
  data.friends.byPerson.get(myId).friendIds.includes(id) ? openConversation(data.chat, [myId, id]).id : id

/**
 * Sends something into conversations in which the caller may write. `check` can throw to refuse one because of its
 * club.
 */
export function shareInto(
  context: Context,
  ids: readonly string[],
  what: Partial<Pick<Message, 'eventId' | 'mapObjectId'>>,
  check?: (club: Club | undefined) => void,
) {
  const me = signedIn(context)
  const { chat, clubs } = context.data
  const channelIds = ids.map((id) => findConversation(context.data, me, id))
  const myChannels = [...chat.channels, ...clubs.flatMap(getTextChannels)].filter(({ memberIds }) =>
    memberIds.includes(me.id),
  )
  for (const channelId of channelIds) {
    const channel = myChannels.find(({ id }) => id === channelId)
    if (!channel) throw new Refusal('You are not in this conversation')
    const { club, isReadOnly } = channel
    if (club && isReadOnly && !getClubPermissions(club, me.id).includes('ELEVATED_CHAT')) {
      throw new Refusal('Only moderators write there')
    }
    check?.(club)
  }
  const messages = channelIds.map((channelId) => ({
    id: randomUUID(),
    channelId,
    authorId: me.id,
    ...what,
  }))
  chat.messages.push(...messages)
  return { pubnubTimetokens: [], chatv2MessageIds: messages.map(({ id }) => id) }
}
