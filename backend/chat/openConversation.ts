import { randomUUID } from 'node:crypto'
import { isEqual } from 'es-toolkit'
import { Refusal } from '../graphql/Refusal'
import { addNotification } from '../notifications/addNotification'
import type { BackendData } from '../subjects'
import { isFriend } from '../users/friends/isFriend'
import type { Channel } from './chat'
import { publishConversation } from './publishConversation'

/** Those of these people who have to accept a conversation that somebody begins with them. */
export const findStrangers = (data: BackendData, id: string, otherIds: readonly string[]): string[] =>
  otherIds.filter((otherId) => otherId !== id && !isFriend(data, id, otherId))

/** Those of these people who want no messages from somebody, since they aren't friends. */
export const findUnwilling = (data: BackendData, id: string, otherIds: readonly string[]): string[] =>
  findStrangers(data, id, otherIds).filter((otherId) => !data.agreements.get(otherId).isMessageRequestAllowed)

/** Moves a conversation to the top of everybody's list. These people get it back if they had put it away. */
export function moveToTop({ chat }: BackendData, channel: Channel, personIds = channel.memberIds): void {
  chat.channels = [channel, ...chat.channels.filter((other) => other !== channel)]
  for (const id of personIds) {
    const mine = chat.byPerson.get(id)
    mine.hiddenChannelIds = mine.hiddenChannelIds.filter((hiddenId) => hiddenId !== channel.id)
  }
}

/** Adds a conversation to the person's list, and moves it to the top for everybody in it. */
export function acceptConversation(data: BackendData, channel: Channel, personId: string): void {
  delete channel.requests?.[personId]
  moveToTop(data, channel)
  publishConversation(data, channel, 'added')
}

/**
 * Finds the conversation between two people, or begins one. A group always gets a new one. The first person begins it,
 * and those who aren't their friends have to accept it.
 */
export function openConversation(data: BackendData, memberIds: string[]): Channel {
  const [creatorId, ...otherIds] = memberIds
  if (!creatorId || !otherIds.length) throw new Refusal('There is nobody to write to')
  const strangerIds = findStrangers(data, creatorId, otherIds)
  const isGroup = memberIds.length > 2
  const known = data.chat.channels.find(
    (channel) => !channel.isGroup && isEqual(channel.memberIds.toSorted(), memberIds.toSorted()),
  )
  if (known) {
    // People accept a conversation by writing in it. Those who have become friends no longer need a request.
    if (known.requests?.[creatorId]) acceptConversation(data, known, creatorId)
    if (!strangerIds.length) known.requests = {}
    if (data.chat.byPerson.get(creatorId).hiddenChannelIds.includes(known.id)) {
      moveToTop(data, known, [creatorId])
      publishConversation(data, known, 'added', [creatorId])
    }
    return known
  }
  const channel: Channel = {
    id: isGroup ? randomUUID() : memberIds.join('-'),
    name: '',
    photoId: null,
    memberIds,
    isGroup,
    requests: Object.fromEntries(strangerIds.map((id) => [id, 'pending'])),
  }
  moveToTop(data, channel)
  publishConversation(data, channel, 'added')
  for (const id of strangerIds)
    addNotification(data, id, 'message_request', creatorId, { channelId: channel.id })
  return channel
}
