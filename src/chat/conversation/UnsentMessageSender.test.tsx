import { beforeEach, expect, it, vi } from 'vitest'
import { lastPerson } from '@/core/session/lastPerson'
import { TimeMs } from '@/core/time/TimeMs'
import { delay } from '@/core/time/timeout'
import { sendMutation } from '../../../backend/graphql/sendMutation'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { createMarkdownMessage, createStickerMessage } from '../core/message/chatMessageBuilders'
import { UnsentMessageStore } from '../core/sending/UnsentMessageStore'
import { UnsentMessageSender } from './UnsentMessageSender'

const ADA = { id: 'ada', username: 'Ada' }

beforeEach(() => lastPerson.remember(ADA.id))

it('what was still being sent when the app was closed arrives before its conversation is opened', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const backend = startBackend()
  const channelIds = ['lake-crew', 'harbour-hunters-raids']
  for (const id of channelIds)
    UnsentMessageStore.keep(id, createMarkdownMessage(`To ${id}`, ADA, { markdown: `To ${id}` }))
  UnsentMessageStore.keep('ada-bruno', createStickerMessage(ADA, 'Sunny', '', 'sticker-sunny'))
  backend.control.answer('SendDirectMessageMutation', { status: 503, times: 2 })
  renderWithBackend(<UnsentMessageSender />, backend)
  const getArrived = () => {
    window.dispatchEvent(new Event('online'))
    return channelIds.map((id) => backend.data.messages.get(id).at(-1)?.content)
  }
  await expect.poll(getArrived, { timeout: 10_000 }).toEqual(['To lake-crew', 'To harbour-hunters-raids'])
  await expect.poll(() => UnsentMessageStore.getStore()).toEqual({})
  expect(backend.data.messages.get('ada-bruno').at(-1)?.metadata).toMatchObject({ stickerName: 'Sunny' })
})

it('what gets no answer where the signal is poor is sent again, and holds up nothing else', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true })
  vi.spyOn(console, 'error').mockReturnValue()
  for (const text of ['First', 'Second'])
    UnsentMessageStore.keep('lake-crew', createMarkdownMessage(text, ADA, { markdown: text }))
  const backend = startBackend()
  backend.control.answer('SendDirectMessageMutation', { never: true })
  renderWithBackend(<UnsentMessageSender />, backend)
  const getArrived = () => backend.data.messages.get('lake-crew').map(({ content }) => content)
  await vi.waitFor(() => expect(backend.control.getReceived('SendDirectMessageMutation')).toHaveLength(1))
  await vi.advanceTimersByTimeAsync(21 * TimeMs.SECOND)
  await vi.waitFor(() => expect(getArrived()).toEqual(['Second']))
  await vi.advanceTimersByTimeAsync(TimeMs.MINUTE)
  await vi.waitFor(() => expect(getArrived()).toEqual(['Second', 'First']))
  vi.useRealTimers()
})

it('what was written in a channel with slow mode arrives at the pace that this allows', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true })
  const channelId = 'harbour-hunters-raids'
  for (const text of ['First', 'Second'])
    UnsentMessageStore.keep(channelId, createMarkdownMessage(text, ADA, { markdown: text }))
  const backend = startBackend()
  const { channels } = backend.data.clubs.find(({ id }) => id === 'harbour-hunters')!
  channels.find(({ id }) => id === channelId)!.isSlowModeEnabled = true
  renderWithBackend(<UnsentMessageSender />, backend)
  const getArrived = () => backend.data.messages.get(channelId).map(({ content }) => content)
  await vi.waitFor(async () => {
    await vi.advanceTimersByTimeAsync(TimeMs.SECOND)
    expect(getArrived().slice(-2)).toEqual(['First', 'Second'])
  })
  vi.useRealTimers()
})

it('what was written days ago, or to somebody who has been blocked since, does not arrive', async () => {
  const message = createMarkdownMessage('Come over', ADA, { markdown: 'Come over' })
  UnsentMessageStore.keep('lake-crew', { ...message, id: 'old', sentAt: Date.now() - 2 * TimeMs.DAY })
  UnsentMessageStore.keep('ada-bruno', message)
  UnsentMessageStore.keep('ada-bruno', createStickerMessage(ADA, 'Sunny', '', 'sticker-sunny'))
  const backend = startBackend()
  await sendMutation(backend, 'ada', 'blockUser', { userId: 'bruno' })
  renderWithBackend(<UnsentMessageSender />, backend)
  await expect.poll(() => backend.control.getReceived('UnsentMessageSender_Query')).toHaveLength(4)
  await delay(300)
  expect(backend.control.getReceived('SendDirectMessageMutation')).toEqual([])
  expect(backend.control.getReceived('SendStickerMessageMutation')).toEqual([])
})
