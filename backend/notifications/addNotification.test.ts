// @vitest-environment node
import { expect, it } from 'vitest'
import { type Backend, createBackend } from '../createBackend'
import { sendMutation } from '../graphql/sendMutation'

const CLUB = 'riverside-raiders'
const CHANNEL = `${CLUB}-general`

it.each<[string, string, (backend: Backend) => unknown, object]>([
  [
    'mentions them in a channel',
    'mention',
    ({ control }) => control.say('ada', CHANNEL, 'Hi <@!bruno>'),
    { clubId: CLUB, clubName: 'Riverside Raiders', channelId: CHANNEL },
  ],
  [
    'mentions them in a conversation',
    'direct_message_mention',
    ({ control }) => control.say('ada', 'ada-bruno', 'Hi <@!bruno>'),
    { channelId: 'ada-bruno' },
  ],
  [
    'would like to write to them',
    'message_request',
    (backend) =>
      sendMutation(
        backend,
        'farid',
        'createMessageRequest',
        { recipientId: 'bruno' },
        'messageRequest { id }',
      ),
    { channelId: 'farid-bruno' },
  ],
])('notifies somebody when another person %s', async (_, type, act, metadata) => {
  const backend = createBackend()
  const mine = backend.data.notifications.get('bruno')
  await act(backend)
  expect(mine.received).toMatchObject([{ type, metadata }])
  expect(mine.hasUnreadNotifications).toBe(true)
})

it.each<[string, (backend: Backend, channelId: string) => unknown]>([
  [
    'that they are looking at',
    ({ data }, channelId) => {
      data.chat.byPerson.get('bruno').presentInId = channelId
    },
  ],
  [
    'by somebody whom they block',
    (backend) => sendMutation(backend, 'bruno', 'blockUser', { userId: 'ada' }),
  ],
])('notifies nobody of a mention %s', async (_, arrange) => {
  const backend = createBackend()
  const { control, data } = backend
  for (const channelId of [CHANNEL, 'ada-bruno']) {
    await arrange(backend, channelId)
    control.say('ada', channelId, 'Hi <@!bruno>')
  }
  expect(data.notifications.get('bruno').received).toEqual([])
})
