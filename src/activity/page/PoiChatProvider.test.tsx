import { act, screen, waitFor, within } from '@testing-library/react'
import { type PropsWithChildren, useState } from 'react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { usePoiChat } from '@/chat/places/PoiChatContext'
import { AnalyticsProvider } from '@/core/analytics/AnalyticsProvider'
import { IsInFrontContext } from '@/core/navigation/page/IsInFrontContext'
import { ConnectedToGateway } from '@/core/realtime/ConnectedToGateway.testing'
import { TimeMs } from '@/core/time/TimeMs'
import { MapObjectPreviewCardQR } from '@/map/objects/cards/frame/MapObjectPreviewCardQR'
import { ToastContext, type Toasts } from '@/ui/toasts/ToastContext'
import { createPlaceChat } from '../../../backend/chat/places/PlaceChat'
import { joinPlaceChat, leavePlaceChat, topicOfPlaceChat } from '../../../backend/chat/places/placeChats'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { untilSubscribed } from '../../../testing/untilSubscribed'
import { PoiChatProvider } from './PoiChatProvider'
// Imported here so that these parts, which the app loads lazily, don't slow down a test.
import '@/chat/places/PoiChatDrawer'
import '@/chat/places/PoiChatFetcher'

const [MILL, LAKE] = ['mrl-gym-12800-8516-1', 'mrl-gym-12800-8516-0'] as const
const JOIN = 'JoinEphemeralChatMutation'
const SORRY = 'Sorry, something went wrong. Please try again.'

/** Buttons that do what a place's chat and links do. */
function Controls() {
  const { viewPoiChat, leavePoiChat } = usePoiChat()!
  return (
    <>
      <button type="button" onClick={() => leavePoiChat('')}>
        Leave
      </button>
      <button type="button" onClick={() => viewPoiChat(MILL)}>
        Link to the mill
      </button>
      <button type="button" onClick={() => viewPoiChat('mrl-gym-1-1-99')}>
        Old link
      </button>
      <button type="button" onClick={() => viewPoiChat('lobby', 'raidlobby')}>
        Start the raid
      </button>
    </>
  )
}

/** A page with a button that leads to another one and back. */
function Page({ children }: PropsWithChildren) {
  const [isInFront, setIsInFront] = useState(true)
  return (
    <IsInFrontContext value={isInFront}>
      <button type="button" onClick={() => setIsInFront(!isInFront)}>
        Turn the page
      </button>
      {children}
    </IsInFrontContext>
  )
}

beforeEach(() => void vi.useFakeTimers({ shouldAdvanceTime: true }))
afterEach(() => void vi.useRealTimers())

/** Opens the cards of two gyms where nobody is. */
async function open() {
  const backend = startBackend()
  const hour = (hours: number) => new Date(Date.now() + hours * TimeMs.HOUR).toISOString()
  const raid = { rating: 3, bossName: 'Fennoc', startTime: hour(-2), hatchTime: hour(-1), endTime: hour(3) }
  const [mill, lake] = [MILL, LAKE].map((id) => {
    const chat = createPlaceChat('MRL', id, 0)
    backend.control.changeMapObject(id, { mrlGym: { chat, raid, beacons: [] } })
    return chat
  }) as [ReturnType<typeof createPlaceChat>, ReturnType<typeof createPlaceChat>]
  const said: string[] = []
  const say = (text: string) => void said.push(text)
  const toasts = { showErrorToast: say, showFeedbackToast: say } as Partial<Toasts> as Toasts
  const { user } = renderWithBackend(
    <AnalyticsProvider contextArgs={{}}>
      <ToastContext value={toasts}>
        <ConnectedToGateway>
          <Page>
            <PoiChatProvider>
              <MapObjectPreviewCardQR mapObjectId={MILL} />
              <MapObjectPreviewCardQR mapObjectId={LAKE} />
              <Controls />
            </PoiChatProvider>
          </Page>
        </ConnectedToGateway>
      </ToastContext>
    </AnalyticsProvider>,
    backend,
  )
  await waitFor(() => expect(screen.getAllByRole('button', { name: 'Chat' })).toHaveLength(2))
  const cards = screen.getAllByRole('region', { name: 'Selected' })
  return {
    ...backend,
    mill,
    lake,
    said,
    user,
    press: (name: string) => user.click(screen.getByText(name)),
    chatAt: (index: 0 | 1) => user.click(within(cards[index]!).getByRole('button', { name: 'Chat' })),
    /** How many people are there, according to the cards. */
    count: () => cards.map(({ textContent }) => Number(/(\d+) active/.exec(textContent)?.[1] ?? 0)),
    getPlace: () => backend.data.placeChats.present.get('ada')?.chat.entityId,
    countJoins: () => backend.control.getReceived(JOIN).length,
  }
}

const findDrawer = () => screen.findByRole('dialog')
const untilClosed = () => waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())

it('leads from one chat to the next, and the cards count the person once', async () => {
  const { user, chatAt, count, press, said } = await open()
  await chatAt(0)
  await findDrawer()
  expect(count()).toEqual([1, 0])
  await user.keyboard('{Escape}')
  await untilClosed()
  expect(count()).toEqual([1, 0])
  await chatAt(1)
  await findDrawer()
  expect(count()).toEqual([0, 1])
  await press('Leave')
  await untilClosed()
  await waitFor(() => expect(count()).toEqual([0, 0]))
  expect(said).toEqual(['You have left the chat'])
})

it('keeps the count on the cards up to date while the chat is closed', async () => {
  const { data, mill, count } = await open()
  await untilSubscribed({ data } as never, topicOfPlaceChat(mill))
  const people = ['ada', 'bruno']
  for (const id of people) joinPlaceChat(data, id, mill)
  await waitFor(() => expect(count()).toEqual([2, 0]))
  for (const id of people) leavePlaceChat(data, id)
  await waitFor(() => expect(count()).toEqual([0, 0]))
})

it('keeps people who joined while the response to joining was on its way', async () => {
  const { data, control, mill, press, getPlace } = await open()
  const release = control.hold(JOIN, { isDone: true })
  await press('Link to the mill')
  await waitFor(() => expect(getPlace()).toBe(MILL))
  await untilSubscribed({ data } as never, topicOfPlaceChat(mill))
  joinPlaceChat(data, 'bruno', mill)
  await screen.findByRole('button', { name: /Bruno Okafor/ })
  await act(() => vi.advanceTimersByTimeAsync(2 * TimeMs.SECOND))
  release()
  await act(() => vi.advanceTimersByTimeAsync(TimeMs.SECOND))
  const title = await screen.findByRole('button', { name: /Ada Fernsby/ })
  expect(title.textContent).toContain('Bruno Okafor')
  leavePlaceChat(data, 'bruno')
})

it('opens only the chat that was asked for last, even if an earlier response comes late', async () => {
  const { control, chatAt, count, getPlace } = await open()
  const release = control.hold(JOIN)
  await chatAt(0)
  await chatAt(1)
  release()
  await findDrawer()
  await waitFor(() => expect(count()).toEqual([0, 1]))
  expect(control.getReceived('PoiChatFetcher_Query').map(({ variables }) => variables)).toEqual([
    { mapObjectIds: [LAKE] },
  ])
  expect(getPlace()).toBe(LAKE)
})

it('stays closed when somebody leaves before they have joined', async () => {
  const { control, chatAt, press, getPlace, count, said } = await open()
  const release = control.hold(JOIN)
  await chatAt(0)
  await press('Leave')
  release()
  await waitFor(() => expect(said).toEqual(['You have left the chat']))
  expect(screen.queryByRole('dialog')).toBeNull()
  await waitFor(() => expect([getPlace(), count()]).toEqual([undefined, [0, 0]]))
})

it('says that joining has failed, and joins from the open drawer', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { control, chatAt, getPlace, said } = await open()
  control.answer(JOIN, { status: 503 })
  await chatAt(0)
  await findDrawer()
  expect(said).toEqual([SORRY])
  await waitFor(() => expect(getPlace()).toBe(MILL))
})

it('does not call it a failure when only the answers were lost', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { control, chatAt, press, count, said } = await open()
  for (const name of [JOIN, 'LeaveEphemeralChatMutation']) control.answer(name, { status: 504, isDone: true })
  await chatAt(0)
  await findDrawer()
  await press('Leave')
  await untilClosed()
  await waitFor(() => expect(said).toEqual(['You have left the chat']))
  await waitFor(() => expect(count()).toEqual([0, 0]))
})

it('says that leaving has failed, but closes at once', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { control, chatAt, press, count, said } = await open()
  await chatAt(0)
  await findDrawer()
  control.answer('LeaveEphemeralChatMutation', { status: 503 })
  await press('Leave')
  await untilClosed()
  expect(said).toEqual([SORRY])
  expect(count()).toEqual([1, 0])
})

it('lets in people who follow a link or were silent for too long, but nobody who has left', async () => {
  const { data, control, mill, press, getPlace, countJoins } = await open()
  await press('Link to the mill')
  await waitFor(() => expect(getPlace()).toBe(MILL))
  data.placeChats.present.delete('ada')
  await act(() => vi.advanceTimersByTimeAsync(TimeMs.MINUTE))
  await waitFor(() => expect(getPlace()).toBe(MILL))

  const joins = countJoins()
  const release = control.hold('EphemeralChatHeartbeatMutation', {
    body: { data: { ephemeralChatHeartbeat: { success: false } } },
  })
  await act(() => vi.advanceTimersByTimeAsync(TimeMs.MINUTE))
  await press('Leave')
  release()
  await untilClosed()
  await act(() => vi.advanceTimersByTimeAsync(2 * TimeMs.MINUTE))
  expect([countJoins(), getPlace(), mill.memberIds]).toEqual([joins, undefined, []])
})

it('says so when a chat no longer exists', async () => {
  const { press } = await open()
  await press('Old link')
  expect((await screen.findByRole('alert')).textContent).toContain(SORRY)
})

it('waits while another page is in front', async () => {
  const { press } = await open()
  await press('Link to the mill')
  await findDrawer()
  await press('Turn the page')
  await untilClosed()
  await press('Turn the page')
  await findDrawer()
})

it('closes when the person goes to another chat on another device', async () => {
  const { data, mill, lake, chatAt, count, countJoins } = await open()
  await chatAt(0)
  await findDrawer()
  await untilSubscribed({ data } as never, topicOfPlaceChat(mill))
  await act(async () => joinPlaceChat(data, 'ada', lake))
  await untilClosed()
  expect([count()[0], countJoins()]).toEqual([0, 1])
  leavePlaceChat(data, 'ada')
})

const turn = (isHidden: boolean) =>
  act(async () => {
    vi.spyOn(document, 'hidden', 'get').mockReturnValue(isHidden)
    document.dispatchEvent(new Event('visibilitychange'))
  })

it.each([
  ['a gym stays open', 'Link to the mill', 10 * TimeMs.MINUTE + 29 * TimeMs.SECOND, 1],
  ['a gym has closed', 'Link to the mill', 10 * TimeMs.MINUTE + 30 * TimeMs.SECOND, 0],
  ['a raid stays open', 'Start the raid', TimeMs.HOUR, 1],
])('the chat of %s for those who come back (%s, %i ms)', async (_, way, awayMs, drawers) => {
  const { press } = await open()
  await press(way)
  await findDrawer()
  await turn(true)
  vi.setSystemTime(Date.now() + awayMs)
  await turn(false)
  await act(() => vi.advanceTimersByTimeAsync(TimeMs.SECOND))
  expect(screen.queryAllByRole('dialog')).toHaveLength(drawers)
})

it('a gym’s chat closes even if the app keeps running in a pocket', async () => {
  const { press } = await open()
  await press('Link to the mill')
  await findDrawer()
  await turn(true)
  await act(() => vi.advanceTimersByTimeAsync(11 * TimeMs.MINUTE))
  await untilClosed()
})
