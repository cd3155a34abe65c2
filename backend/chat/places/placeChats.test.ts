// @vitest-environment node
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { createBackend } from '../../createBackend'
import { sendMutation, tryMutation } from '../../graphql/sendMutation'
import { sendOperation } from '../../graphql/sendOperation'
import { createPlaceChat } from './PlaceChat'
import { getPlaceChannelId } from './placeChannelId'
import { leavePlaceChat } from './placeChats'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const MESSAGE = {
  id: 'm',
  version: '1.2',
  messageType: 'markdown',
  content: 'Hello',
  metadata: {},
  sentAt: 1,
}

/** Two gyms where nobody is. */
function open() {
  const backend = createBackend()
  const chats = ['mrl-gym-12800-8516-1', 'mrl-gym-12800-8516-0'].map((id) => {
    const chat = createPlaceChat('MRL', id, 0)
    backend.control.changeMapObject(id, { mrlGym: { chat } })
    return chat
  })
  const [mill, lake] = chats.map(({ gameShortCode, entityType, entityId }) => ({
    gameShortCode,
    entityType,
    entityId,
  }))
  const join = (as: string, place = mill!) =>
    sendMutation(backend, as, 'joinEphemeralChat', place, 'ephemeralChat { lastClearTime }')
  const beat = async (as: string) => {
    const { data } = await sendOperation(
      backend,
      'mutation { ephemeralChatHeartbeat { success } }',
      {},
      { as },
    )
    return data.ephemeralChatHeartbeat.success
  }
  const list = async (as = 'ada') => {
    const query = `query ($mill: EphemeralChatSearchInput!, $lake: EphemeralChatSearchInput!) {
      mill: ephemeralChat(input: $mill) { members { id } }
      lake: ephemeralChat(input: $lake) { members { id } }
      me { currentEphemeralChat { entityId } }
    }`
    const { data } = await sendOperation(backend, query, { mill, lake }, { as })
    const toIds = ({ members }: { members: { id: string }[] }) => members.map(({ id }) => id).join()
    return [toIds(data.mill), toIds(data.lake), data.me.currentEphemeralChat?.entityId]
  }
  return {
    backend,
    join,
    beat,
    list,
    lake: lake!,
    channelId: getPlaceChannelId({ id: `ephemeral_chat.MRL.poi.${mill!.entityId}` }),
  }
}

it('people are in one chat at a time, and gone after a few silent minutes', async () => {
  const { join, beat, list, lake } = open()
  await join('ada')
  await join('bruno')
  await join('ada', lake)
  expect(await list()).toEqual(['bruno', 'ada', lake.entityId])
  await vi.advanceTimersByTimeAsync(4 * 60_000)
  expect(await beat('ada')).toBe(true)
  await vi.advanceTimersByTimeAsync(4 * 60_000)
  expect([await beat('bruno'), await beat('ada')]).toEqual([false, true])
  expect(await list('bruno')).toEqual(['', 'ada', undefined])
})

it('everybody can read what is said at a place, but only people who are there can write', async () => {
  const { backend, join, channelId } = open()
  const say = () => tryMutation(backend, 'ada', 'sendEphemeralChatMessage', { channelId, payload: MESSAGE })
  expect(await say()).toBe('refused')
  await join('ada')
  await say()
  const query = `query ($input: MessagesFromHistoryV2Input!) {
    messagesFromHistoryV2(input: $input) { messages { message { content } } }
  }`
  const { data } = await sendOperation(
    backend,
    query,
    { input: { channelId, count: 1, before: '', after: '', cursorsAreMessageIds: true } },
    { as: 'greta' },
  )
  expect(data.messagesFromHistoryV2.messages).toEqual([{ message: { content: 'Hello' } }])
})

it('somebody who comes to one place leaves any other, even one where the made-up data has put them', async () => {
  const { backend, join, list, lake } = open()
  backend.control.changeMapObject(lake.entityId, {
    mrlGym: { chat: createPlaceChat('MRL', lake.entityId, 2) },
  })
  expect(await list()).toEqual(['', 'bruno,cleo', undefined])
  await join('bruno')
  expect(await list()).toEqual(['bruno', 'cleo', undefined])
  leavePlaceChat(backend.data, 'bruno')
  expect(await list()).toEqual(['', 'cleo', undefined])
})

it('messages stay while their author is briefly away, and go after nobody has been there for a long time', async () => {
  const { backend, join } = open()
  const comeBackAfter = async (minutes: number) => {
    leavePlaceChat(backend.data, 'ada')
    await vi.advanceTimersByTimeAsync(minutes * 60_000)
    const { ephemeralChat } = await join('ada')
    return Date.parse(ephemeralChat.lastClearTime)
  }
  await join('ada')
  const begun = Date.now()
  expect(await comeBackAfter(9)).toBe(begun)
  expect(await comeBackAfter(11)).toBe(Date.now())
})
