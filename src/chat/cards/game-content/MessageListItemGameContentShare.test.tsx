import { expect, it } from 'vitest'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { createMarkdownMessage } from '../../core/message/chatMessageBuilders'
import { MessageListItemGameContentShare } from './MessageListItemGameContentShare'

it.each([
  ['photos', ['image/jpeg', 'image/gif'], 2, /Kim sent a photo/],
  ['nothing', [], 0, /Kim sent a photo/],
  ['a photo of an unknown type', ['image/jpeg', 'image/webp'], 0, /^Sorry, this message could not be shown$/],
])('%s from a game', (_, types, count, text) => {
  const message = {
    ...createMarkdownMessage('', { id: 'kim', username: 'Kim' }, {}),
    attachments: types.map((type) => ({ type, url: `https://a.org/${type}` })),
  }
  const { container } = renderWithBackend(<MessageListItemGameContentShare message={message} isFirst />)
  expect(container.querySelectorAll('img')).toHaveLength(count)
  expect(container.textContent).toMatch(text)
})
