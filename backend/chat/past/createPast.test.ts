// @vitest-environment node
import { expect, it } from 'vitest'
import { ChatMessageType } from '../../../src/chat/core/message/ChatMessageType'
import { compareMessageIds } from '../../../src/chat/core/message/messageId'
import { isMember } from '../../clubs/findMembers'
import { createBackend } from '../../createBackend'
import { createConversations } from './createConversations'
import { createPast } from './createPast'

it.each([
  ['lake-crew', 0],
  ['lunch-break', 99],
  ['after-work', 100],
  ['long-march', 10_000],
  ['quirin-11', 100],
])('%s has %i messages, each later than the one before', (channelId, count) => {
  const ids = createPast(channelId, Date.now()).map(({ messageId }) => messageId)
  expect(new Set(ids).size).toBe(count)
  expect(ids.toSorted(compareMessageIds)).toEqual(ids)
})

it('lists the conversation with the latest message first', () => {
  const latest = createConversations().flatMap(({ id, memberIds }) =>
    memberIds.includes('ada') ? (createPast(id, Date.now()).at(-1)?.messageId ?? []) : [],
  )
  expect(latest.toSorted(compareMessageIds).reverse()).toEqual(latest)
})

it('odds-and-ends has a message of each type that comes from the server', () => {
  const { LOCAL_MESSAGE, LOCAL_ERROR_MESSAGE, BOT_MESSAGE, ...types } = ChatMessageType
  const found = createPast('odds-and-ends', Date.now()).map(({ messageType }) => messageType)
  expect(found).toEqual(expect.arrayContaining(Object.values(types)))
})

it('only its own members talk in a group', () => {
  const { data } = createBackend()
  const speakers = data.clubs.flatMap((club) =>
    club.channels.flatMap(({ id }) =>
      createPast(id, Date.now()).map(({ senderId }) => [club, senderId] as const),
    ),
  )
  const strangers = speakers.filter(([club, senderId]) => !isMember(club, senderId, data))
  expect(strangers.map(([{ name }, senderId]) => `${senderId} in ${name}`)).toEqual([])
})

it('Quirin’s long conversation was written by five other players', () => {
  const { gameProfiles } = createBackend().data
  const senders = new Set(createPast('quirin-11', Date.now()).map(({ senderId }) => senderId))
  const games = [...senders].map((id) => gameProfiles.get(id).gameProfiles.map(({ game }) => game))
  expect(games).toEqual(Array(5).fill(['GRIMH']))
})
