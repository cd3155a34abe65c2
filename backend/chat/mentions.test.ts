// @vitest-environment node
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { createBackend } from '../createBackend'
import { sendOperation } from '../graphql/sendOperation'

const GROUP = 'riverside-raiders'
const CHANNEL = `${GROUP}-general`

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
  const query =
    'mutation ($input: SendChatMessageInput!) { sendChatMessage(input: $input) { chatv2MessageId } }'
  return sendOperation(backend, query, { input: { channelId: CHANNEL, payload } }, { as })
}
async function change(name: string, input: object, as = 'ada') {
  const type = `${name[0]!.toUpperCase()}${name.slice(1)}Input!`
  const query = `mutation ($input: ${type}) { ${name}(input: $input) { __typename } }`
  expect((await sendOperation(backend, query, { input }, { as })).errors).toBeUndefined()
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

it('counts who is called in a channel, unless they look at it, until they have read it', async () => {
  await say('ada', 'Hi <@!bruno>')
  await say('ada', 'Hi <@!@everyone>')
  expect(await count('bruno')).toEqual([2, 2])
  // He may not call everybody.
  await say('bruno', 'Hi <@!@everyone>')
  expect(await count('ada')).toEqual([0, 0])
  backend.data.chat.byPerson.get('ada').presentInId = CHANNEL
  await say('bruno', 'Hi <@!ada>')
  expect(await count('ada')).toEqual([0, 0])

  const query =
    'mutation ($input: ReadMentionsInput!) { readMentions(input: $input) { unreadNotificationCount } }'
  const { data } = await sendOperation(backend, query, { input: { channelId: CHANNEL } }, { as: 'bruno' })
  expect(data.readMentions).toEqual({ unreadNotificationCount: 0 })
  expect(await count('bruno')).toEqual([0, 0])
})

it('lets nobody write twice within some seconds where the slow mode is on', async () => {
  const channel = backend.data.clubs
    .find(({ id }) => id === GROUP)!
    .channels.find(({ id }) => id === CHANNEL)!
  channel.isSlowModeEnabled = true
  expect((await say('ada', 'One')).errors).toBeUndefined()
  expect((await say('ada', 'Two')).errors).toHaveLength(1)
  // The same message again, since the answer was lost.
  expect((await say('ada', 'One')).errors).toBeUndefined()
  expect((await say('bruno', 'Three')).errors).toBeUndefined()
  // A notice of what somebody has done is no message of theirs.
  const messageId = backend.control.say('bruno', CHANNEL, 'Four')
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 5000 })
  await change('pinMessage', { channelId: CHANNEL, messageId })
  expect((await say('ada', 'Five')).errors).toBeUndefined()
})

it.each([
  ['a channel is deleted', 'deleteChannel', { channelId: CHANNEL }, 'ada'],
  ['somebody is banned', 'banUser', { clubId: GROUP, userId: 'bruno', reason: '' }, 'ada'],
  ['somebody leaves', 'leaveClub', { clubId: GROUP }, 'bruno'],
  ['a group is deleted', 'deleteClub', { clubId: GROUP }, 'ada'],
])('forgets mentions that nobody can read any more when %s', async (_, name, input, as) => {
  await say('ada', 'Hi <@!bruno>')
  const publish = vi.spyOn(backend.data.realtime, 'publish')
  await change(name, input, as)
  const counts = { channelId: CHANNEL, channelMentionsCount: 0, unreadMentionsCount: 0 }
  expect(publish).toHaveBeenCalledWith('user-bruno', 'mentions-updated', counts)
})
