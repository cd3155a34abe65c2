import { sumBy } from 'es-toolkit'
import { isSpecialMentionId } from '../../src/chat/core/message/EVERYONE_MENTION'
import { compareMessageIds, messageIdToTime } from '../../src/chat/core/message/messageId'
import { PushJsonAction } from '../../src/core/realtime/PushJsonAction'
import { findUser } from '../accounts/accounts'
import type { Person } from '../accounts/people'
import { type Club, getClubPermissions } from '../clubs/Club'
import { canLookInto } from '../clubs/findClub'
import { topicOfPerson } from '../realtime/Gateway'
import type { BackendData } from '../subjects'
import { hasBlocked } from '../users/blocks/hasBlocked'
import type { Channel } from './chat'
import type { StoredMessage } from './messages/StoredMessage'

/** Conversations that the person is in, except requests that they have not accepted. */
const getConversations = ({ chat }: BackendData, personId: string): Channel[] =>
  chat.channels.filter(({ memberIds, requests }) => memberIds.includes(personId) && !requests?.[personId])

/** Conversations that the person has neither accepted nor declined. */
export const getRequests = ({ chat }: BackendData, personId: string): Channel[] =>
  chat.channels.filter(({ requests }) => requests?.[personId] === 'pending')

/** The conversations in the person's list. */
export const getListed = (data: BackendData, personId: string): Channel[] => {
  const { hiddenChannelIds } = data.chat.byPerson.get(personId)
  return getConversations(data, personId).filter(({ id }) => !hiddenChannelIds.includes(id))
}

/** As a date. */
export function getLastMessageTime({ messages }: BackendData, { id }: Channel): string | null {
  const latest = messages.get(id).at(-1)
  return latest ? new Date(messageIdToTime(latest.messageId)).toISOString() : null
}

/** Messages from people whom the person has blocked don't count. */
export const countUnreadIn = (
  { blocks, chat, messages }: BackendData,
  { id }: Channel,
  personId: string,
): number =>
  messages.countUnread(
    id,
    [personId, ...blocks.get(personId).blockedIds],
    chat.byPerson.get(personId).readUntil[id],
  )

/** In the list and in the requests. */
export const countUnread = (data: BackendData, personId: string): number =>
  sumBy([...getListed(data, personId), ...getRequests(data, personId)], (channel) =>
    countUnreadIn(data, channel, personId),
  )

/** The text channels of the person's clubs. */
export const getTextChannels = ({ clubs }: BackendData, person: Person): Channel[] =>
  clubs
    .filter((club) => club.memberIds.includes(person.id) && canLookInto(club, person))
    .flatMap(({ channels }) => channels)

export const countMentions = (data: BackendData, person: Person): number => {
  const { unreadMentions } = data.chat.byPerson.get(person.id)
  return sumBy(getTextChannels(data, person), ({ id }) => unreadMentions[id] ?? 0)
}

/** Everything that is unread in the app. The last number is the one on the app's icon. */
export function countAllUnread(data: BackendData, person: Person) {
  const unreadDirectMessagesCount = countUnread(data, person.id)
  const unreadMentionsCount = countMentions(data, person)
  const unreadNotificationCount = unreadDirectMessagesCount + unreadMentionsCount
  return { unreadDirectMessagesCount, unreadMentionsCount, unreadNotificationCount }
}

/**
 * Sets how often a person has been mentioned in a text channel since they last read it, and tells all of their devices.
 */
export function setMentions(data: BackendData, person: Person, channelId: string, count: number): void {
  data.chat.byPerson.get(person.id).unreadMentions[channelId] = count
  data.realtime.publish(topicOfPerson(person), PushJsonAction.MENTIONS_UPDATED, {
    channelId,
    channelMentionsCount: count,
    unreadMentionsCount: countMentions(data, person),
  })
}

/** Removes people's mentions in text channels that they can no longer read. Call it once that is the case. */
export function forgetMentions(
  data: BackendData,
  channels: readonly Channel[],
  personIds: readonly string[],
): void {
  for (const personId of personIds) {
    const person = findUser(data.accounts, personId)
    const { unreadMentions } = data.chat.byPerson.get(personId)
    for (const { id } of channels) if (person && unreadMentions[id]) setMentions(data, person, id, 0)
  }
}

/** The club of a text channel; undefined for the chat of a place. */
export const findClubOf = ({ clubs }: BackendData, channelId: string) =>
  clubs.find(({ channels }) => channels.some(({ id }) => id === channelId))

/** The ids that a message mentions. One may stand for everybody. */
export const readMentions = ({ metadata }: StoredMessage): string[] =>
  [...String(metadata.markdown).matchAll(/<@!([^>]+)>/g)].map(([, calledId]) => calledId!)

/** The other club members whom a message in a text channel mentions, except those who have blocked its sender. */
export function findMentioned(data: BackendData, club: Club, message: StoredMessage): Person[] {
  const { senderId } = message
  const called = readMentions(message)
  const callsAll =
    called.some(isSpecialMentionId) && getClubPermissions(club, senderId).includes('ELEVATED_CHAT')
  return club.memberIds
    .filter((id) => id !== senderId && (callsAll || called.includes(id)))
    .filter((id) => !hasBlocked(data, id, senderId))
    .flatMap((id) => findUser(data.accounts, id) ?? [])
}

/** Stops counting a deleted message in a text channel for those whom it mentions and who have not read it. */
export function forgetMentionsIn(data: BackendData, channelId: string, message: StoredMessage): void {
  const club = findClubOf(data, channelId)
  if (!club) return
  for (const person of findMentioned(data, club, message)) {
    const { readUntil, unreadMentions } = data.chat.byPerson.get(person.id)
    const isRead = compareMessageIds(message.messageId, readUntil[channelId] ?? '0') <= 0
    const count = unreadMentions[channelId]
    if (count && !isRead) setMentions(data, person, channelId, count - 1)
  }
}
