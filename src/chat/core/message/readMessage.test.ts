import { expect, it } from 'vitest'
import { readMessage } from './readMessage'

const MESSAGE = {
  id: 'by-bruno',
  chatv2MessageId: '12',
  version: '1.2',
  category: 'chat-message',
  messageType: 'markdown',
  sender: { id: 'bruno', name: 'Bruno' },
  sentAt: 5,
  content: '',
  metadata: { markdown: '' },
}

it.each<[string, object]>([
  ['without a server id', { chatv2MessageId: undefined }],
  ['without a sender', { sender: null }],
  ['whose sender has no id', { sender: { id: '', name: 'Bruno' } }],
  ['without a text', { content: null }],
  ['without a time', { sentAt: null }],
  ['that has no format', { version: '' }],
  ['that pretends to come from the app itself', { messageType: 'local-message' }],
])('leaves out a message %s', (_, changes) => {
  expect(readMessage({ ...MESSAGE, ...changes })).toBeUndefined()
})

it('accepts news of a raid even without a sender’s id', () => {
  const news = { ...MESSAGE, messageType: 'mrl-raid-lobby-chat-welcome', sender: { name: 'Quillmar' } }
  expect(readMessage(news)).toMatchObject({ sender: { id: '', name: 'Quillmar' } })
})

it('keeps only values of the right kind, since other people’s clients write them', () => {
  const reaction = { me: false, count: 2, emoji: { name: 'fire', id: null } }
  const picture = { type: 'image/png', url: '/photo' }
  const message = readMessage({
    ...MESSAGE,
    sentAt: '1798070400000',
    metadata: {
      markdown: { not: 'text' },
      mentions: [{ id: 'ada', username: 'ada' }, 'ada', { id: 5 }],
      hashtags: 'none',
      noteKey: 'MESSAGE_REMOVED',
      originalMessage: {},
      stickerName: 'Wave',
    },
    attachments: [picture, { url: 5 }],
    reactions: [reaction, null],
    failedToSend: true,
    place: '1',
  })
  expect(message).toMatchObject({
    sentAt: 1_798_070_400_000,
    metadata: { mentions: [{ id: 'ada' }], hashtags: [], stickerName: 'Wave' },
    attachments: [picture],
    reactions: [{ count: 2, emoji: { name: 'fire' } }],
  })
  expect(message!.metadata).toMatchObject({ markdown: undefined })
  expect(message!.metadata).not.toHaveProperty('noteKey')
  expect(message).not.toHaveProperty('failedToSend')
  expect(message).not.toHaveProperty('place')
})
