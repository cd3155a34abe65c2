// @vitest-environment node
import { beforeEach, expect, it } from 'vitest'
import { createBackend } from '../createBackend'
import { sendOperation } from '../graphql/sendOperation'

const GROUP = 'riverside-raiders'
const CHANNEL = `${GROUP}-general`

let backend = createBackend()
beforeEach(() => {
  backend = createBackend()
})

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
})
