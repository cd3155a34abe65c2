import { act, screen, waitFor } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { ToastProvider } from '@/ui/toasts/ToastProvider'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { startBackend } from '../../../../testing/startBackend'
import { type EventRenderer, EventRendererContext } from '../../actions/EventRendererContext'
import { AttendeeCodePane } from './AttendeeCodePane'
import { QRCodeStore } from './QRCodeStore'

const MUTATION = 'GenerateMeetupCheckInQRCodeMutation'

beforeEach(() => QRCodeStore.clear())
afterEach(() => vi.useRealTimers())

function open(
  backend = startBackend(),
  eventId = 'raid-evening',
  personId = 'ada',
  eventTime = new Date().toISOString(),
) {
  const close = vi.fn()
  const { unmount } = renderWithBackend(
    <ToastProvider>
      <EventRendererContext
        value={{ me: { id: personId }, event: { id: eventId, eventTime } } as EventRenderer}
      >
        <AttendeeCodePane isOpen close={close} onDidDismiss={() => {}} />
      </EventRendererContext>
    </ToastProvider>,
    backend,
  )
  return { countRequests: () => backend.control.getReceived(MUTATION).length, unmount, close }
}

it.each([
  ['goes once the host has put the meetup off', 60, 1],
  ['stays for people who wait from early on', 10, 0],
  ['goes once it is too late to check in', -61, 1],
])('a code %s', (_, startsInMinutes, times) => {
  const eventTime = new Date(Date.now() + startsInMinutes * 60_000).toISOString()
  expect(open(undefined, undefined, undefined, eventTime).close).toHaveBeenCalledTimes(times)
})

it('a code is shown again while it is valid, but only for the same meetup and the same person', async () => {
  const backend = startBackend()
  const pictures: string[] = []
  for (const [eventId, personId] of [
    ['raid-evening', 'ada'],
    ['raid-evening', 'ada'],
    ['harbour-walk', 'ada'],
    ['harbour-walk', 'bruno'],
  ]) {
    const { unmount } = open(backend, eventId, personId)
    pictures.push((await screen.findByAltText<HTMLImageElement>('Check-in QR code')).src)
    unmount()
  }
  expect(pictures[1]).toBe(pictures[0])
  expect(new Set(pictures).size).toBe(3)
  expect(backend.control.getReceived(MUTATION)).toHaveLength(3)
})

const outdated = {
  id: 'outdated',
  expirationTime: '2020-01-01T00:00:00Z',
  payload: { __typename: 'MeetupCheckInQRCodePayload', eventId: 'raid-evening' },
}

it.each([
  ['a failure, which people are told about,', { errors: [{ message: 'No' }] }, 1],
  [
    'a new code that the device’s clock takes for an old one',
    { body: { data: { generateMeetupCheckInQRCode: { qrCode: outdated } } } },
    0,
  ],
])(
  'after %s there is a pause before the next code, which is renewed after two minutes, whatever the clock says',
  async (_, answer, messages) => {
    vi.useFakeTimers({ shouldAdvanceTime: true })
    vi.spyOn(console, 'error').mockReturnValue()
    const backend = startBackend()
    backend.control.answer(MUTATION, answer)
    const { countRequests } = open(backend)
    const wait = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(seconds * 1000))
    await waitFor(() => expect(countRequests()).toBe(1))
    await waitFor(() => expect(screen.queryAllByText('Sorry, something went wrong.')).toHaveLength(messages))
    await wait(5)
    expect(countRequests()).toBe(1)
    await wait(12)
    expect(countRequests()).toBe(2)
    await screen.findByAltText('Check-in QR code')
    await wait(115)
    expect(countRequests()).toBe(2)
    await wait(10)
    expect(countRequests()).toBe(3)
  },
)

it('shows a code without a network only until it expires', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true })
  vi.spyOn(console, 'error').mockReturnValue()
  const backend = startBackend()
  open(backend)
  await screen.findByAltText('Check-in QR code')
  backend.control.answer(MUTATION, { status: 503, times: 99 })
  const wait = (minutes: number) => act(() => vi.advanceTimersByTimeAsync(minutes * 60_000))
  await wait(4)
  expect(screen.queryByAltText('Check-in QR code')).toBeTruthy()
  await wait(2)
  expect(screen.queryByAltText('Check-in QR code')).toBeNull()
  await screen.findByText('Sorry, something went wrong.')
})
