// @vitest-environment node
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { createBackend } from '../createBackend'
import { sendMutation, tryMutation } from '../graphql/sendMutation'
import { sendOperation } from '../graphql/sendOperation'
import { countUnread } from './unread'

const GROUP = 'riverside-raiders'
const CHANNEL = `${GROUP}-general`
const SENT = { __typename: 'SendChatMessageResponse' }

let backend = createBackend()
beforeEach(() => {
  backend = createBackend()
})
afterEach(() => vi.useRealTimers())

const say = (as: string, markdown: string) => {
  const payload = {
    id: markdown,
    version: '1.2',
    messageType: 'markdown',
    content: markdown,
    metadata: { markdown },
  }
  return tryMutation(backend, as, 'sendChatMessage', { channelId: CHANNEL, payload })
}
const count = async (as: string) => {
  const { data } = await sendOperation(
    backend,
    `{ unreadMentionsCount channel(id: "${CHANNEL}") { unreadMentionsCount } }`,
    {},
    { as },
  )
  return [data.unreadMentionsCount, data.channel.unreadMentionsCount]
}

it('counts mentions in a channel until people have read them, but none while they are looking at it', async () => {
  await say('ada', 'Hi <@!bruno>')
  await say('ada', 'Hi <@!@everyone>')
  expect(await count('bruno')).toEqual([2, 2])
  // He may not mention everybody.
  await say('bruno', 'Hi <@!@everyone>')
  expect(await count('ada')).toEqual([0, 0])
  backend.data.chat.byPerson.get('ada').presentInId = CHANNEL
  await say('bruno', 'Hi <@!ada>')
  expect(await count('ada')).toEqual([0, 0])

  const read = { channelId: CHANNEL }
  expect(await sendMutation(backend, 'bruno', 'readMentions', read, 'unreadNotificationCount')).toEqual({
    unreadNotificationCount: 0,
  })
  expect(await count('bruno')).toEqual([0, 0])
})

it('does not count messages from blocked people, nor let them bring back a conversation that was put away', async () => {
  const mine = backend.data.chat.byPerson.get('ada')
  backend.control.say('bruno', 'ada-bruno', 'Hello?')
  expect(countUnread(backend.data, 'ada')).toBeGreaterThan(0)
  await sendMutation(backend, 'ada', 'blockUser', { userId: 'bruno' })
  expect(countUnread(backend.data, 'ada')).toBe(0)

  mine.hiddenChannelIds = ['ada-bruno']
  backend.control.say('bruno', 'ada-bruno', 'HELLO?')
  await say('bruno', 'Hi <@!ada>')
  expect(mine.hiddenChannelIds).toEqual(['ada-bruno'])
  expect(await count('ada')).toEqual([0, 0])
})

it('stops counting a deleted message for people who have not read it', async () => {
  const call = () => backend.control.say('ada', CHANNEL, 'Hi <@!bruno>')
  const remove = (chatv2MessageId: string) =>
    sendMutation(backend, 'ada', 'deleteMessage', {
      channelId: CHANNEL,
      chatv2MessageId,
      pubnubTimetoken: '',
    })
  const [read, other] = [call(), call()]
  await remove(other)
  expect(await count('bruno')).toEqual([1, 1])
  await sendMutation(backend, 'bruno', 'readMentions', { channelId: CHANNEL })
  call()
  await remove(read)
  expect(await count('bruno')).toEqual([1, 1])
})

it('lets nobody write twice within a few seconds in slow mode', async () => {
  const channel = backend.data.clubs
    .find(({ id }) => id === GROUP)!
    .channels.find(({ id }) => id === CHANNEL)!
  channel.isSlowModeEnabled = true
  expect(await say('ada', 'One')).toEqual(SENT)
  expect(await say('ada', 'Two')).toBe('refused')
  // The same message again, since the response was lost.
  expect(await say('ada', 'One')).toEqual(SENT)
  expect(await say('bruno', 'Three')).toEqual(SENT)
  // A notice about something that somebody did doesn't count as their message.
  const messageId = backend.control.say('bruno', CHANNEL, 'Four')
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 5000 })
  await sendMutation(backend, 'ada', 'pinMessage', { channelId: CHANNEL, messageId })
  expect(await say('ada', 'Five')).toEqual(SENT)
})

it.each([
  ['a channel is deleted', 'deleteChannel', { channelId: CHANNEL }, 'ada'],
  ['somebody is banned', 'banUser', { clubId: GROUP, userId: 'bruno', reason: '' }, 'ada'],
  ['somebody leaves', 'leaveClub', { clubId: GROUP }, 'bruno'],
  ['a group is deleted', 'deleteClub', { clubId: GROUP }, 'ada'],
])('forgets mentions that nobody can read any more when %s', async (_, name, input, as) => {
  await say('ada', 'Hi <@!bruno>')
  const publish = vi.spyOn(backend.data.realtime, 'publish')
  await sendMutation(backend, as, name, input)
  const counts = { channelId: CHANNEL, channelMentionsCount: 0, unreadMentionsCount: 0 }
  expect(publish).toHaveBeenCalledWith('user-bruno', 'mentions-updated', counts)
})
