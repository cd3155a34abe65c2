import { expect, it } from 'vitest'
import type { ChatMessage } from '../message/ChatMessage'
import { createMarkdownMessage } from '../message/chatMessageBuilders'
import { messageIdFromTime } from '../message/messageId'
import { computeMessageGroups } from './computeMessageGroups'

const NOON = new Date(2026, 4, 3, 12).getTime()
const MIDNIGHT = new Date(2026, 4, 4).getTime()

const by = (person: string, changes: Partial<ChatMessage> = {}): ChatMessage => ({
  ...createMarkdownMessage('', { id: person, username: person }, {}),
  sentAt: NOON,
  ...changes,
})
const at = (time: number) => by('ada', { chatv2MessageId: messageIdFromTime(time) })
const reminder = by('ada', { messageType: 'reminder' })
const local = by('ada', { messageType: 'local-message' })

it.each<[string, ChatMessage[], number[]]>([
  ['nobody', [], []],
  ['two people', [by('ada'), by('ada'), by('bruno'), by('ada')], [2, 1, 1]],
  ['one person around a card', [by('ada'), by('ada'), by('ada'), reminder, by('ada'), by('ada')], [3, 1, 2]],
  ['one person around the answer to a command', [by('ada'), local, by('ada'), by('ada')], [1, 1, 2]],
  ['one person around midnight', [at(MIDNIGHT - 1), at(MIDNIGHT), at(MIDNIGHT + 1)], [1, 2]],
  ['one person at great length', Array.from({ length: 250 }, () => by('ada')), [50, 100, 100]],
])('groups the messages of %s', (_, messages, sizes) => {
  const beginnings = computeMessageGroups(messages)
  const starts = messages.flatMap(({ id }, index) => (beginnings.has(id) ? index : []))
  expect(starts.map((start, index) => (starts[index + 1] ?? messages.length) - start)).toEqual(sizes)
})
