import { expect, it } from 'vitest'
import type { ChatMessage } from '../message/ChatMessage'
import { createMarkdownMessage } from '../message/chatMessageBuilders'
import { getMessageActions } from './getMessageActions'

const ME = { id: 'ada', username: 'Ada' }
const ALL_RIGHTS = { user: ME, enablePinnedMessages: true, setMessageToEdit: () => {} }
const OWN: ChatMessage = { ...createMarkdownMessage('Hello', ME, {}), chatv2MessageId: '1' }
const OTHERS: ChatMessage = { ...OWN, sender: { id: 'bruno', name: 'Bruno' } }

it.each<[string, ChatMessage, object, string]>([
  ['one’s own', OWN, {}, 'copy react edit pin delete'],
  ['somebody else’s', OTHERS, {}, 'copy react pin report'],
  [
    'somebody else’s, as a moderator',
    OTHERS,
    { canAdminDeleteMessage: true },
    'copy react pin delete report',
  ],
  ['one’s own that has to be kept', OWN, { hasLegalHold: true }, 'copy react edit pin'],
  ['one’s own where people can’t write', OWN, { setMessageToEdit: undefined }, 'copy react pin delete'],
  ['a pinned one', { ...OTHERS, isPinned: true }, {}, 'copy react unpin report'],
  ['one that a visitor reads', OTHERS, { isVisitor: true }, 'copy pin report'],
  ['one where people can’t pin', OWN, { enablePinnedMessages: false }, 'copy react edit delete'],
  ['a photo without words', { ...OWN, content: '' }, {}, 'react edit pin delete'],
  ['one that has not arrived', { ...OWN, chatv2MessageId: undefined }, {}, 'copy delete'],
  ['shared content', { ...OTHERS, messageType: 'game-content-share' }, {}, 'react pin report'],
  ['one’s own sticker', { ...OWN, messageType: 'sticker' }, {}, 'react pin delete'],
  ['a place on the map', { ...OWN, messageType: 'map-object-share' }, {}, 'react delete'],
  ['a request from a game', { ...OWN, messageType: 'obrinth-hatch-request' }, {}, 'react pin'],
  ['a note of this device', { ...OWN, messageType: 'quillmar-bot-message' }, {}, ''],
  ['an unknown type', { ...OWN, messageType: 'constructor' }, {}, ''],
])('offers what is possible for %s', (_, message, rights, expected) =>
  expect(getMessageActions(message, { ...ALL_RIGHTS, ...rights }).join(' ')).toBe(expected),
)
