import { beforeEach, expect, it, vi } from 'vitest'
import { announceNetworkRecovery } from '@/core/http/networkRecoveries'
import { lastPerson } from '@/core/session/lastPerson'
import { TimeMs } from '@/core/time/TimeMs'
import { delay } from '@/core/time/timeout'
import { sendMutation } from '../../../backend/graphql/sendMutation'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { createMarkdownMessage, createStickerMessage } from '../core/message/chatMessageBuilders'
import { UnsentMessageStore } from '../core/sending/UnsentMessageStore'
import { WithdrawnMessageStore } from '../core/sending/WithdrawnMessageStore'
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

it('what its author had deleted before the app was closed is deleted for everybody if it had arrived', async () => {
  const backend = startBackend()
  backend.control.say('bruno', 'ada-bruno', 'Not hers')
  backend.control.say('ada', 'ada-bruno', 'Oops')
  const messages = backend.data.messages.get('ada-bruno')
  const { id } = messages.at(-1)!
  // Ids are made by the senders' devices, so somebody can copy one.
  Object.assign(messages.at(-2)!, { id })
  const message = { id, sender: ADA, sentAt: Date.now() }
  WithdrawnMessageStore.set(id, { channelId: 'ada-bruno', message })
  renderWithBackend(<UnsentMessageSender />, backend)
  await expect.poll(() => messages.at(-1)?.content).toBe('Not hers')
  await expect.poll(() => WithdrawnMessageStore.getStore()).toEqual({})
})

it('what was written days ago, or to somebody who has been blocked since, does not arrive', async () => {
  const message = createMarkdownMessage('Come over', ADA, { markdown: 'Come over' })
  UnsentMessageStore.keep('lake-crew', { ...message, id: 'old', sentAt: Date.now() - 2 * TimeMs.DAY })
  UnsentMessageStore.keep('ada-bruno', message)
  const backend = startBackend()
  await sendMutation(backend, 'ada', 'blockUser', { userId: 'bruno' })
  renderWithBackend(<UnsentMessageSender />, backend)
  await expect.poll(() => backend.control.getReceived('UnsentMessageSenderMembers_Query')).toHaveLength(1)
  await delay(300)
  expect(backend.control.getReceived('SendDirectMessageMutation')).toEqual([])
})

it('what takes long is not sent a second time while it is still on its way', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true })
  UnsentMessageStore.keep('lake-crew', createMarkdownMessage('Look', ADA, { markdown: 'Look' }))
  const backend = startBackend()
  backend.control.hold('SendDirectMessageMutation')
  renderWithBackend(<UnsentMessageSender />, backend)
  const getSent = () => backend.control.getReceived('SendDirectMessageMutation')
  await vi.waitFor(() => expect(getSent()).toHaveLength(1))
  announceNetworkRecovery()
  await vi.advanceTimersByTimeAsync(25 * TimeMs.SECOND)
  expect(getSent()).toHaveLength(1)
  vi.useRealTimers()
})
