import { expect, it, vi } from 'vitest'
import { createMarkdownMessage } from '../message/chatMessageBuilders'
import { MessageStore } from './MessageStore'

it('shows the newest message soon, however many a crowd has written', async () => {
  vi.useFakeTimers()
  const store = new MessageStore()
  for (let number = 1; number <= 1000; number++) {
    const message = createMarkdownMessage(String(number), { id: 'bruno', username: 'Bruno' }, {})
    store.change({ add: { ...message, chatv2MessageId: String(number) } })
  }
  await vi.advanceTimersByTimeAsync(1000)
  vi.useRealTimers()
  expect(store.get().messages.at(-1)?.content).toBe('1000')
})
