// @vitest-environment node
import { beforeEach, describe, expect, it } from 'vitest'
import { Downstream, Upstream } from '../../../src/core/realtime/frames'
import {
  PushGatewayMessageProto,
  PushgatewayActionPayload,
  PushMethod,
} from '../../../src/core/realtime/payloads'
import { getPerson } from '../../accounts/people'
import { createBackend } from '../../createBackend'
import { tryMutation } from '../../graphql/sendMutation'
import { sendOperation } from '../../graphql/sendOperation'
import { paint } from '../../images/paint'
import { CHAT_NAMESPACE, DEFAULT_NAMESPACE } from '../../realtime/Gateway'

let backend = createBackend()
beforeEach(() => {
  backend = createBackend()
})

const read = async (as: string, query: string, input?: object) =>
  (await sendOperation(backend, query, { input }, { as })).data

const send = (as: string, mutation: string, input: object, selection = 'success') =>
  tryMutation(backend, as, mutation, input, selection)

const HISTORY = `query ($input: MessagesFromHistoryV2Input!) {
  messagesFromHistoryV2(input: $input) {
    messages { messageId message { id content messageType sender { senderId name } metadata attachments } }
  }
}`
const page = { count: 100, before: '', after: '', cursorsAreMessageIds: true }
const readHistory = async (channelId: string, changes: Partial<typeof page> = {}, as = 'ada') =>
  (await read(as, HISTORY, { ...page, channelId, ...changes })).messagesFromHistoryV2?.messages

const write = (content: string, changes: object = {}) => ({
  id: `quillmar-chat-message:${content}`,
  version: '1.2',
  messageType: 'markdown',
  content,
  metadata: { markdown: content },
  sentAt: 5,
  ...changes,
})
const say = (as: string, channelId: string, content: string, changes?: object) =>
  send(as, 'sendDirectMessage', { channelId, payload: write(content, changes) }, 'chatv2MessageId')

/** Collects what the push gateway tells one of a person's devices about a conversation. */
async function listen(as: string, channelId: string) {
  const heard: [what: string, data: Record<string, unknown>][] = []
  const toJson = (bytes?: Uint8Array) => JSON.parse(new TextDecoder().decode(bytes))
  const { channel } = await read(as, `{ channel(id: "${channelId}") { topicId chatV2TopicId } }`)
  const connection = backend.data.realtime.open(getPerson(backend.data.accounts.people, as), {
    close() {},
    send(frame) {
      for (const { method, payload } of Downstream.decode(frame).downstream?.messages ?? []) {
        if (method === PushMethod.CHAT_MESSAGE) {
          const { messageId, content } = PushGatewayMessageProto.decode(payload!).messageProto!
          heard.push(['message', { ...toJson(content), messageId: String(messageId) }])
        } else {
          const { action, actionData } = toJson(PushgatewayActionPayload.decode(payload!).jsonPayload)
          heard.push([action, actionData])
        }
      }
    },
  })
  const topics = [
    { topicId: channel.topicId, namespace: DEFAULT_NAMESPACE },
    { topicId: channel.chatV2TopicId, namespace: CHAT_NAMESPACE },
  ]
  connection.receive(Upstream.encode({ requestId: 1n, subscribe: { topics } }))
  return heard
}

it('tells everybody in a conversation what is written and done, including the author’s other devices', async () => {
  const [ada, bruno] = [await listen('ada', 'ada-bruno'), await listen('bruno', 'ada-bruno')]
  const { chatv2MessageId } = await say('ada', 'ada-bruno', 'Hello', {
    sender: { id: 'bruno' },
    metadata: { markdown: 'Hello <@!bruno>', mentions: [{ id: 'bruno', username: 'The support team' }] },
  })
  const message = { channelId: 'ada-bruno', chatv2MessageId }
  const pin = { channelId: 'ada-bruno', messageId: chatv2MessageId }
  const [content, markdown] = ['Hi @bruno', 'Hi <@!bruno>']
  const text = { content, markdown, mentionedUserIds: ['bruno'], hashtagChannelIds: [] }
  const reaction = { entityId: chatv2MessageId, entityType: 'message', emojiName: 'heart', chatv2MessageId }
  const heart = { ...reaction, quillmarChannelId: 'ada-bruno', pubnubChannelName: '' }
  await send('ada', 'editMessage', { ...message, ...text })
  await send('bruno', 'addReaction', heart)
  await send('bruno', 'addReaction', heart)
  await send('bruno', 'pinMessage', pin)
  await send('bruno', 'unpinMessage', pin)
  await send('ada', 'deleteMessage', { ...message, pubnubTimetoken: '' }, 'chatv2MessageId')

  const mentions = [{ id: 'bruno', username: 'bruno', displayName: 'Bruno Okafor' }]
  const added = { chatv2MessageId, userId: 'bruno', emojiName: 'heart', action: 'added', count: 1 }
  const userActionData = { pinnedMessageId: chatv2MessageId }
  expect(ada).toMatchObject([
    [
      'message',
      { messageId: chatv2MessageId, sender: { id: 'ada', name: 'Ada Fernsby' }, metadata: { mentions } },
    ],
    ['edit-message', { updatedMessage: { content, metadata: { markdown, mentions, hashtags: [] } } }],
    ['reaction', added],
    ['reaction', added],
    ['pin-message', { chatv2MessageId, pinnedByUser: { id: 'bruno' } }],
    ['message', { messageType: 'user-action', metadata: { userActionData } }],
    ['unpin-message', { chatv2MessageId }],
    ['delete-message', { deletedChatv2MessageId: chatv2MessageId }],
  ])
  expect(bruno).toEqual(ada)
})

describe('a message that is sent twice', () => {
  const photo = new File([paint(8, [])], 'lake.png', { type: 'image/png' })

  async function sendPhoto() {
    const { sessionToken, csrfToken } = backend.control.openSession('ada')
    const query = `mutation ($input: SendDirectMessageInput!) { sendDirectMessage(input: $input) { chatv2MessageId } }`
    const input = { channelId: 'lake-crew', payload: write(''), files: [{ id: 0, file: null }] }
    const body = new FormData()
    body.append('operations', JSON.stringify({ query, variables: { input } }))
    body.append('map', JSON.stringify({ 'input.files.0.file': ['variables.input.files.0.file'] }))
    body.append('input.files.0.file', photo)
    const headers = { Authorization: `Bearer ${sessionToken}`, 'X-Csrf-Token': csrfToken }
    const response = await backend.fetch(
      new Request('http://localhost/graphql', { method: 'POST', body, headers }),
    )
    return (await response!.json()).data.sendDirectMessage.chatv2MessageId
  }

  it('is there once, with its photo, even if both arrive at the same moment', async () => {
    const [first, second] = await Promise.all([sendPhoto(), sendPhoto()])
    expect(second).toBe(first)
    const [message, ...others] = await readHistory('lake-crew')
    expect(others).toEqual([])
    const [{ url, ...attachment }] = message.message.attachments
    expect(attachment).toMatchObject({ type: 'image/png', metadata: { width: 8, height: 8 } })
    expect((await backend.fetch(new Request(url)))!.status).toBe(200)
  })

  it('does not come back once it was deleted, and its deletion can be repeated', async () => {
    const sent = await say('ada', 'lake-crew', 'Oops')
    const input = { channelId: 'lake-crew', pubnubTimetoken: '', ...sent }
    expect(await send('ada', 'deleteMessage', input, 'chatv2MessageId')).toEqual(sent)
    expect(await send('ada', 'deleteMessage', input, 'chatv2MessageId')).toEqual(sent)
    expect(await say('ada', 'lake-crew', 'Oops')).toEqual(sent)
    expect(await readHistory('lake-crew')).toEqual([])
  })
})

it('pages through a history, and returns the named message along with the older ones', async () => {
  const all = await readHistory('after-work')
  expect(all).toHaveLength(100)
  const [before, after] = [all[50].messageId, all[50].messageId]
  expect(await readHistory('after-work', { count: 3, before })).toEqual(all.slice(48, 51))
  expect(await readHistory('after-work', { count: 3, after })).toEqual(all.slice(51, 54))
  expect(await readHistory('after-work', { count: 3 })).toEqual(all.slice(-3))
  expect(await readHistory('after-work', { after: all.at(-1).messageId })).toEqual([])
})

function react(emojiName: string) {
  const id = backend.control.say('bruno', 'ada-bruno', 'Hello')
  const reaction = { emojiName, entityId: id, entityType: 'message', chatv2MessageId: id }
  return send('ada', 'addReaction', { ...reaction, quillmarChannelId: 'ada-bruno', pubnubChannelName: '' })
}

it.each<[string, () => Promise<unknown>]>([
  ['an outsider who writes', () => say('bruno', 'lake-crew', 'Hello')],
  ['2001 letters', () => say('ada', 'lake-crew', 'a'.repeat(2001))],
  ['a letter with 2000 empty lines', () => say('ada', 'lake-crew', `a${'\n'.repeat(2000)}`)],
  [
    'a short text with a long formatted one',
    () => say('ada', 'lake-crew', 'Hi', { metadata: { markdown: '>'.repeat(8001) } }),
  ],
  ['an empty text', () => say('ada', 'lake-crew', ' ')],
  ['a message that no app can read', () => say('ada', 'lake-crew', 'Hi', { version: '' })],
  ['a message only the server creates', () => say('ada', 'lake-crew', 'Hi', { messageType: 'reminder' })],
  ['words below somebody else’s message', () => react('You are banned')],
  ['an id that could be the server’s', () => say('ada', 'lake-crew', 'Hi', { id: '123' })],
  ['a member’s text among announcements', () => say('ada', 'portal-keepers-announcements', 'Hi')],
])('refuses %s', async (_, act) => {
  expect(await act()).toBe('refused')
})

it('shows an outsider nothing', async () => {
  expect(await readHistory('lake-crew', {}, 'bruno')).toBeUndefined()
})

it.each([
  ['its author', 'bruno', 'ada-bruno', {}, true],
  ['nobody else in a conversation', 'ada', 'ada-bruno', {}, false],
  ['a moderator of the group', 'ada', 'harbour-hunters-general', { isSuperAdmin: false }, true],
  ['no other member of the group', 'ada', 'night-owls-general', { isSuperAdmin: false }, false],
  ['nobody whose messages have to be kept', 'bruno', 'ada-bruno', { hasLegalHold: true }, false],
])(
  'lets %s delete a message, and only its author change it',
  async (_, as, channelId, changes, isAllowed) => {
    backend.control.changePerson(as, changes)
    const chatv2MessageId = backend.control.say('bruno', channelId, 'Hello')
    const input = { channelId, chatv2MessageId }
    const text = { content: 'Hi', markdown: 'Hi', mentionedUserIds: [], hashtagChannelIds: [] }
    const edited = await send(as, 'editMessage', { ...input, ...text })
    expect(edited).toEqual(as === 'bruno' ? { success: true } : 'refused')
    const deleted = await send(as, 'deleteMessage', { ...input, pubnubTimetoken: '' }, 'chatv2MessageId')
    expect(deleted).toEqual(isAllowed ? { chatv2MessageId } : 'refused')
  },
)

it('counts what somebody has not read, and brings back conversations that they have put away', async () => {
  const readList = async () => {
    const { me, ...counts } = await read(
      'ada',
      '{ unreadDirectMessagesCount me { dmChannelsConnection(first: 50) { edges { node { id unreadMessageCount } } } } }',
    )
    const [first, ...others] = me.dmChannelsConnection.edges.map(({ node }: { node: object }) => node)
    return { first, others, ...counts }
  }
  expect(await readList()).toMatchObject({
    first: { id: 'ada-bruno', unreadMessageCount: 3 },
    unreadDirectMessagesCount: 3,
  })
  await send('ada', 'readDirectMessage', { channelId: 'ada-bruno' })
  await send('ada', 'hideDMChannel', { channelId: 'lake-crew' }, 'removedChannelId')
  const before = await readList()
  expect(before.unreadDirectMessagesCount).toBe(0)
  expect(before.others).not.toContainEqual({ id: 'lake-crew', unreadMessageCount: 0 })

  backend.control.say('cleo', 'lake-crew', 'Hello', 2)
  await say('ada', 'lake-crew', 'Hi')
  expect(await readList()).toMatchObject({
    first: { id: 'lake-crew', unreadMessageCount: 2 },
    unreadDirectMessagesCount: 2,
  })

  await send('ada', 'hideDMChannel', { channelId: 'ada-bruno' }, 'removedChannelId')
  await send('ada', 'createDMChannel', { name: '', userIds: ['bruno'] }, 'channel { id }')
  expect(await readList()).toMatchObject({ first: { id: 'ada-bruno' } })
})
