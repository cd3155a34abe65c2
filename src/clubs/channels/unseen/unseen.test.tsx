import { act, waitFor } from '@testing-library/react'
import type { ReactNode } from 'react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { type ActivityV2, useActivityV2 } from '@/activity/unseen/ActivityV2Context'
import { ActivityV2Provider } from '@/activity/unseen/ActivityV2Provider'
import { messageIdFromTime, messageIdToTime } from '@/chat/core/message/messageId'
import { useSeenMark } from '@/chat/core/useSeenMark'
import { ClientSettingsContext } from '@/core/flags/ClientSettingsContext'
import { QuillmarPageProvider } from '@/core/navigation/page/QuillmarPageProvider'
import { ConnectedToGateway } from '@/core/realtime/ConnectedToGateway.testing'
import { deviceClock, hearBackendTime } from '@/core/time/hearBackendTime'
import { TimeMs } from '@/core/time/TimeMs'
import { topicsOfChannel } from '../../../../backend/chat/topicsOfChannel'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { startBackend } from '../../../../testing/startBackend'
import { untilSubscribed } from '../../../../testing/untilSubscribed'
import { ChannelLatestMessageRefresher } from './ChannelLatestMessageRefresher'
import { ClubChannelActivityListener } from './ClubChannelActivityListener'
import { OffloadedAllClubChannelsMessageCountRefresher } from './OffloadedAllClubChannelsMessageCountRefresher'

const [GENERAL, RAIDS, NEWS] = ['general', 'raids', 'announcements'].map(
  (name) => `riverside-raiders-${name}`,
) as [string, string, string]
const LATEST = 'fetchMostRecentMessageForChannels_Query'
const ALL = 'AllClubChannelsMessageCountRefresherQuery'

/** Each test has a new reader, as what somebody has seen stays stored. */
let reader = 0
beforeEach(() => {
  reader += 1
  vi.spyOn(console, 'info').mockReturnValue()
  vi.useFakeTimers({ shouldAdvanceTime: true })
})
afterEach(() => vi.useRealTimers())

let activity: ActivityV2
function Reader() {
  activity = useActivityV2()
  return null
}

let markSeen: ReturnType<typeof useSeenMark>
function OpenChat({ newsId }: { newsId?: string }) {
  markSeen = useSeenMark(GENERAL, { isWhole: () => true, findNews: () => newsId })
  return null
}

const inApp = (children: ReactNode, channelRefresherBatchSize?: number) => (
  <ClientSettingsContext
    value={{ getSetting: () => channelRefresherBatchSize as never, getMapPageSetting: () => undefined }}
  >
    <ActivityV2Provider userId={`reader-${reader}`}>
      <Reader />
      {children}
    </ActivityV2Provider>
  </ClientSettingsContext>
)

const readHeard = (id: string) => activity.getActivityStateForEntity(id)?.lastEventHeardMs

function comeBack() {
  act(() => {
    const hidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true)
    document.dispatchEvent(new Event('visibilitychange'))
    hidden.mockRestore()
  })
  act(() => void document.dispatchEvent(new Event('visibilitychange')))
}

it('finds out in batches when somebody has written, and skips a failed batch for a minute', async () => {
  const backend = startBackend()
  const [first, second, third] = [GENERAL, RAIDS, NEWS].map((id) => backend.control.say('bruno', id, 'Hi'))
  const empty = 'night-owls-raids'
  // These answer the first two requests, in order.
  backend.control.answer(LATEST, {})
  backend.control.answer(LATEST, { status: 500 })
  renderWithBackend(
    inApp(<ChannelLatestMessageRefresher quillmarChannelIds={[GENERAL, empty, RAIDS, 'gone', NEWS]} />, 2),
    backend,
  )
  await waitFor(() => expect(readHeard(NEWS)).toBe(messageIdToTime(third!)))
  expect([GENERAL, empty, RAIDS].map(readHeard)).toEqual([messageIdToTime(first!), undefined, undefined])
  const asked = backend.control.getReceived(LATEST).map(({ variables }) => Object(variables.input).channelIds)
  expect(asked).toEqual([[GENERAL, empty], [RAIDS, 'gone'], [NEWS]])
  await vi.advanceTimersByTimeAsync(TimeMs.MINUTE)
  await waitFor(() => expect(readHeard(RAIDS)).toBe(messageIdToTime(second!)))
})

it.each([undefined, 0, -5])('asks for 100 channels at a time with the setting %s', async (size) => {
  const ids = Array.from({ length: 250 }, (_, index) => `channel-${index}`)
  const { backend } = renderWithBackend(
    inApp(<ChannelLatestMessageRefresher quillmarChannelIds={ids} />, size),
  )
  await waitFor(() => expect(backend.control.getReceived(LATEST)).toHaveLength(3))
})

it('asks again when the app comes back, once a minute at most', async () => {
  const { backend, unmount } = renderWithBackend(
    inApp(<ChannelLatestMessageRefresher quillmarChannelIds={[GENERAL]} />),
  )
  const count = () => backend.control.getReceived(LATEST).length
  await waitFor(() => expect(count()).toBe(1))
  comeBack()
  await vi.advanceTimersByTimeAsync(10 * TimeMs.SECOND)
  comeBack()
  await vi.advanceTimersByTimeAsync(45 * TimeMs.SECOND)
  expect(count()).toBe(1)
  await vi.advanceTimersByTimeAsync(10 * TimeMs.SECOND)
  expect(count()).toBe(2)
  comeBack()
  unmount()
  await vi.advanceTimersByTimeAsync(10 * TimeMs.MINUTE)
  expect(count()).toBe(2)
})

it('a message that arrives while the response is on its way stays new', async () => {
  const backend = startBackend()
  backend.control.say('bruno', GENERAL, 'Old')
  const release = backend.control.hold(LATEST)
  renderWithBackend(inApp(<ChannelLatestMessageRefresher quillmarChannelIds={[GENERAL, RAIDS]} />), backend)
  await waitFor(() => expect(backend.control.getReceived(LATEST)).toHaveLength(1))
  const now = Date.now() + TimeMs.MINUTE
  activity.updateEntityNewestEvent(GENERAL, now)
  release()
  await vi.advanceTimersByTimeAsync(TimeMs.SECOND)
  expect(readHeard(GENERAL)).toBe(now)
})

const listenTo = (ids: string[], chat?: ReactNode) => (
  <ConnectedToGateway>
    {inApp(
      <>
        <ClubChannelActivityListener
          quillmarChannelsWithTopics={ids.map((id) => ({
            quillmarChannelId: id,
            chatv2TopicId: topicsOfChannel(id).chatV2TopicId,
          }))}
        />
        {chat}
      </>,
    )}
  </ConnectedToGateway>
)

it('notices new messages in the current channels, but not in an open one', async () => {
  const backend = startBackend()
  const { rerender } = renderWithBackend(listenTo([GENERAL, RAIDS]), backend)
  await untilSubscribed(backend, topicsOfChannel(RAIDS).chatV2TopicId)
  // As many channels as before.
  rerender(listenTo([GENERAL, NEWS]))
  await untilSubscribed(backend, topicsOfChannel(NEWS).chatV2TopicId)

  activity.increaseEntityActivityCounter(GENERAL)
  for (const id of [GENERAL, RAIDS, NEWS]) backend.control.say('bruno', id, 'Hi')
  await waitFor(() => expect(activity.getEntityUnseenActivityCount(NEWS)).toBe(1))
  expect([GENERAL, RAIDS].map(readHeard)).toEqual([undefined, undefined])
})

it('marks what arrives while another page covers the chat, until the person is back', async () => {
  const backend = startBackend()
  const draw = (isActivePage: boolean) =>
    listenTo(
      [GENERAL],
      <QuillmarPageProvider isActivePage={isActivePage} pageId="chat">
        <OpenChat />
      </QuillmarPageProvider>,
    )
  const { rerender } = renderWithBackend(draw(true), backend)
  await untilSubscribed(backend, topicsOfChannel(GENERAL).chatV2TopicId)
  rerender(draw(false))
  vi.advanceTimersByTime(TimeMs.SECOND)
  backend.control.say('bruno', GENERAL, 'Hi')
  await waitFor(() => expect(activity.entityHasUnseen(GENERAL)).toBe(true))
  rerender(draw(true))
  expect(activity.entityHasUnseen(GENERAL)).toBe(false)
})

it('a channel that somebody leaves is new until they have scrolled to what has arrived', () => {
  const { rerender } = renderWithBackend(inApp(<OpenChat />))
  vi.advanceTimersByTime(TimeMs.SECOND)
  const arrivedAt = Date.now()
  rerender(inApp(<OpenChat newsId={messageIdFromTime(arrivedAt)} />))
  expect(activity.entityHasUnseen(GENERAL)).toBe(false)
  vi.advanceTimersByTime(TimeMs.SECOND)
  rerender(inApp(null))
  expect(activity.entityHasUnseen(GENERAL)).toBe(true)

  rerender(inApp(<OpenChat newsId={messageIdFromTime(arrivedAt)} />))
  expect(activity.entityHasUnseen(GENERAL)).toBe(true)
  markSeen(arrivedAt)
  expect(activity.entityHasUnseen(GENERAL)).toBe(false)
})

it.each([3, -3])('marks what is new on a phone that is %i hours fast', async (hours) => {
  const now = Date.now() - hours * TimeMs.HOUR
  hearBackendTime(new Date(now).toUTCString())
  const { unmount } = renderWithBackend(inApp(<OpenChat />))
  const hasUnseen = (id: string, heardMs: number) => {
    activity.updateEntityStatus(id, { lastEventHeardMs: heardMs })
    // They have used the app since this moment, and never opened one of the channels.
    return activity.entityHasUnseen(id, { lastEventSeenMs: Date.now() })
  }
  for (const id of [GENERAL, NEWS])
    expect([-TimeMs.MINUTE, TimeMs.MINUTE].map((ms) => hasUnseen(id, now + ms))).toEqual([false, true])
  unmount()
  deviceClock.aheadMs = 0
})

it('knows of new messages in all of the person’s clubs, even after a failure', async () => {
  const logged = vi.spyOn(console, 'error').mockReturnValue()
  const backend = startBackend()
  backend.control.answer(ALL, { status: 500 })
  renderWithBackend(inApp(<OffloadedAllClubChannelsMessageCountRefresher />), backend)
  await vi.advanceTimersByTimeAsync(3 * TimeMs.SECOND)
  expect(backend.control.getReceived(ALL)).toHaveLength(1)
  expect(logged).toHaveBeenCalled()
  const id = backend.control.say('bruno', 'museum-mile-general', 'Hi')
  await vi.advanceTimersByTimeAsync(TimeMs.MINUTE)
  await waitFor(() => expect(readHeard('museum-mile-general')).toBe(messageIdToTime(id)))
  expect(backend.control.getReceived(ALL)).toHaveLength(2)
})
