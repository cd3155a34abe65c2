import { expect, it } from 'vitest'
import { decodePushPayload } from './decodePushPayload'
import { PushGatewayMessageProto, PushgatewayActionPayload, PushMethod } from './payloads'

const { CHAT_MESSAGE, CHAT_SIGNAL, QUILLMAR_JSON_ACTION } = PushMethod
const fromHex = (hex: string) => new Uint8Array(Buffer.from(hex.replaceAll(' ', ''), 'hex'))
const toBytes = (text: string) => new TextEncoder().encode(text)

const MESSAGE =
  '0A 1A 08 81 80 80 80 E0 DB C5 DE 0C 2A 0A 7B 22 69 64 22 3A 22 78 22 7D 30 02 50 01 12 02 6E 73 1A 02 74 32'
const ACTION = '0A 02 6E 73 12 02 74 31 1A 11 7B 22 61 63 74 69 6F 6E 22 3A 22 77 61 72 6E 22 7D'
const SIGNAL = '0A 01 67 10 80 D0 95 FF BC 31 1A 02 6E 73 22 02 74 33'

it.each<[string, number, string, object | undefined]>([
  [
    'a chat message, with its id to the last digit',
    CHAT_MESSAGE,
    MESSAGE,
    {
      namespace: 'ns',
      topicId: 't2',
      payloadType: 'CHAT_MESSAGE',
      payload: {
        id: 'x',
        chatv2MessageId: '917915041792000001',
        hasBeenEdited: true,
        isPinned: undefined,
        pinnedByUser: undefined,
        moderationStatus: 'allow',
      },
    },
  ],
  [
    'an action of the app',
    QUILLMAR_JSON_ACTION,
    ACTION,
    { namespace: 'ns', topicId: 't1', payloadType: 'QUILLMAR_JSON', payload: { action: 'warn' } },
  ],
  [
    'a signal',
    CHAT_SIGNAL,
    SIGNAL,
    { namespace: 'ns', topicId: 't3', payloadType: 'CHAT_SIGNAL', payload: 1_700_000_000_000n },
  ],
  ['a signal without anything', CHAT_SIGNAL, '', { payloadType: 'CHAT_SIGNAL' }],
  ['nothing of another method', 121000, 'ff', undefined],
  ['nothing without a method', 0, '', undefined],
])('reads %s', (_, method, hex, push) => {
  expect(decodePushPayload(method, fromHex(hex))).toEqual(push)
})

it.each([
  [undefined, undefined, false, ''],
  [1, 7, false, ''],
  [2, 2, true, 'flagged'],
  [3, 3, false, 'pending_review'],
])(
  'goes by the status of a message (%s, %s), not by its content',
  (status, moderationStatus, hasBeenEdited, moderation) => {
    const content = toBytes(
      '{"isPinned":true,"moderationStatus":"allow","chatv2MessageId":"9","hasBeenEdited":1}',
    )
    const messageProto = { messageId: -5n, content, status, moderationStatus }
    const { payload } = decodePushPayload(CHAT_MESSAGE, PushGatewayMessageProto.encode({ messageProto }))!
    expect(payload).toEqual({ chatv2MessageId: '-5', hasBeenEdited, moderationStatus: moderation })
  },
)

it('reads a text with broken characters', () => {
  const jsonPayload = new Uint8Array([...toBytes('{"action":"'), 0xff, ...toBytes('"}')])
  const bytes = PushgatewayActionPayload.encode({ jsonPayload })
  expect(decodePushPayload(QUILLMAR_JSON_ACTION, bytes)!.payload).toEqual({ action: '\ufffd' })
})

it.each([
  ['an action without a text', QUILLMAR_JSON_ACTION, ''],
  ['a chat message without anything', CHAT_MESSAGE, ''],
  ['a chat message without an id', CHAT_MESSAGE, '0a04 2a027b7d'],
  ['a chat message that breaks off', CHAT_MESSAGE, MESSAGE.slice(0, 60)],
])('refuses %s', (_, method, hex) => {
  expect(() => decodePushPayload(method, fromHex(hex))).toThrow()
})
