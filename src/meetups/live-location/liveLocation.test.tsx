import { act, screen, waitFor } from '@testing-library/react'
import { graphql } from 'react-relay'
import { MemoryRouter } from 'react-router'
import { afterEach, expect, it, vi } from 'vitest'
import type { liveLocationTest_Query } from '@/__generated__/liveLocationTest_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { TimeMs } from '@/core/time/TimeMs'
import { CurrentLocationProvider } from '@/location/position/CurrentLocationProvider'
import { UserLocationStore } from '@/location/sharing/own-shares/UserLocationStore'
import { useEndWithMeetup } from '@/location/sharing/own-shares/useEndWithMeetup'
import { ToastProvider } from '@/ui/toasts/ToastProvider'
import { BlockedUserContext } from '@/users/blocked/BlockedUserContext'
import type { Backend } from '../../../backend/createBackend'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { simulateMapScript } from '../../../testing/simulateMapScript'
import { startBackend } from '../../../testing/startBackend'
import { useEventRenderer } from '../actions/EventRendererContext'
import { EventRendererProvider } from '../actions/EventRendererProvider'
import { EventHostLiveLocationCard } from './EventHostLiveLocationCard'

// Loads the lazy code ahead, so that the tests don't wait for it.
import '@/location/sharing/LiveLocationCard'
import '@/location/sharing/panel/LiveLocationSharePanel'
import '@/location/sharing/live-map/ViewSingleLiveLocationMap'
import '@/map/engine/providers/google/openGoogleMap'
import '@/map/people/PeopleMap'
import '../actions/OpenMeetupDialog'

const Button = () => {
  const { open } = useEventRenderer()
  useEndWithMeetup()
  return (
    <button type="button" onClick={() => open('shareLocation')}>
      Open
    </button>
  )
}

afterEach(() => {
  vi.useRealTimers()
})

const createSession = (userId: string) => ({
  id: 'share',
  userId,
  sharedWith: { eventId: 'raid-evening' },
  expiresAt: Date.now() + 3_600_000,
  isStopped: false,
})

const BLOCKED_BY_GRETA = { isUserBlocked: () => false, hasUserBlockedMe: (id: string) => id === 'greta' }

/** Ada hosts the meetup, and is there. */
function open(arrange: (backend: Backend) => void = () => {}) {
  simulateMapScript()
  const coords = { latitude: 51.5, longitude: -0.12 }
  vi.stubGlobal('navigator', {
    onLine: true,
    geolocation: { getCurrentPosition: (found: (position: object) => void) => found({ coords }) },
  })
  const backend = startBackend()
  backend.data.locationSharing.length = 0
  backend.data.meetups.known.get('raid-evening')!.answers.set('ada', 'CHECKED_IN')
  arrange(backend)
  return renderWithBackend(
    <MemoryRouter>
      <ToastProvider>
        <CurrentLocationProvider>
          <QueryView<liveLocationTest_Query>
            query={graphql`
              query liveLocationTest_Query {
                me {
                  ...EventRendererProvider_me
                }
                event(id: "raid-evening") {
                  ...EventRendererProvider_event
                  hostLocationSharingSession {
                    ...EventHostLiveLocationCard_locationSharingSession
                  }
                }
              }
            `}
            variables={{}}
          >
            {({ me, event }) => (
              <EventRendererProvider me={me} event={event!} entryData={{ entryPoint: 'Test' }}>
                <Button />
                {event!.hostLocationSharingSession && (
                  <BlockedUserContext value={BLOCKED_BY_GRETA}>
                    <EventHostLiveLocationCard
                      locationSharingSession={event!.hostLocationSharingSession}
                      onClickViewHostLocation={() => {}}
                    />
                  </BlockedUserContext>
                )}
              </EventRendererProvider>
            )}
          </QueryView>
        </CurrentLocationProvider>
      </ToastProvider>
    </MemoryRouter>,
    backend,
  )
}

it('the host starts and stops sharing their location; if that fails, they are told, and the pane stays', async () => {
  const { backend, user } = open()
  const [sessions, isFast] = [backend.data.locationSharing, () => UserLocationStore.get('shares')!.length > 0]
  const tap = async (name: string) => user.click(await screen.findByRole('button', { name, busy: false }))
  const fails = async (operation: string, button: string, times = 1) => {
    backend.control.answer(operation, { status: 500, times })
    await tap('Open')
    await tap(button)
    await screen.findByText('Sorry, something went wrong.')
  }
  const waitForEnd = () => waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())

  await fails('CreateEventLocationSharingSessionMutation', 'Start sharing live location')
  expect([sessions.length, isFast()]).toEqual([0, false])
  await tap('Start sharing live location')
  await waitForEnd()
  expect([sessions[0]!.isStopped, isFast()]).toEqual([false, true])
  expect(backend.data.location.get('ada')).toBe('[-0.12, 51.5]')
  await screen.findByText('View live location')

  await fails('StopLocationSharingSessionMutation', 'Stop sharing location', 2)
  expect([sessions[0]!.isStopped, isFast()]).toEqual([false, true])
  await tap('Stop sharing location')
  await waitForEnd()
  expect([sessions[0]!.isStopped, isFast()]).toEqual([true, false])
  expect(screen.queryByText('View live location')).toBeNull()
})

it('nobody can follow the host home once the meetup has ended', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true })
  const { backend, user } = open(({ data }) => {
    data.meetups.known.get('raid-evening')!.endsAt = Date.now() + 20 * TimeMs.MINUTE
  })
  await user.click(await screen.findByRole('button', { name: 'Open' }))
  await screen.findByText(/^(19|20):\d\d$/)
  await user.click(await screen.findByRole('button', { name: 'Start sharing live location', busy: false }))
  await screen.findByText('View live location')
  const [session] = backend.data.locationSharing
  expect(session!.isStopped).toBe(false)
  await act(() => vi.advanceTimersByTimeAsync(20 * TimeMs.MINUTE))
  await waitFor(() => expect(session!.isStopped).toBe(true))
})

it('guests no longer see the host after the meetup, even if the host’s phone can’t end the share', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true })
  const { user } = open(({ data }) => {
    const meetup = data.meetups.known.get('raid-evening')!
    Object.assign(meetup, { creatorId: 'bruno', endsAt: Date.now() + 5 * TimeMs.MINUTE })
    data.location.set('bruno', '[-0.12, 51.5]')
    data.locationSharing.push(createSession('bruno'))
  })
  await user.click(await screen.findByRole('button', { name: 'View live location' }))
  await screen.findByRole('button', { name: 'Bruno Okafor' })
  await act(() => vi.advanceTimersByTimeAsync(6 * TimeMs.MINUTE))
  await screen.findByText('Sharing ended')
  expect(screen.queryByRole('button', { name: 'Bruno Okafor' })).toBeNull()
  expect(screen.queryByText('View live location')).toBeNull()
})

it('says how long a share still lasts that has not ended with the meetup', async () => {
  const { user } = open(({ data }) => {
    data.meetups.known.get('raid-evening')!.endsAt = Date.now() - 1
    data.locationSharing.push(createSession('ada'))
  })
  await user.click(await screen.findByRole('button', { name: 'Open' }))
  await screen.findByText(/^(58|59|60):\d\d$/)
})

it.each([
  ['the host to their own share', 'ada', 'Stop sharing location'],
  ['a guest to the host on the map', 'bruno', 'Bruno Okafor'],
])('the card leads %s', async (_, host, button) => {
  const { user } = open(({ data }) => {
    data.meetups.known.get('raid-evening')!.creatorId = host
    data.location.set(host, '[-0.12, 51.5]')
    data.locationSharing.push(createSession(host))
  })
  await user.click(await screen.findByRole('button', { name: 'View live location' }))
  await screen.findByRole('button', { name: button })
})

it('guests whom the host has blocked get no card', async () => {
  open(({ data }) => data.locationSharing.push(createSession('greta')))
  await screen.findByRole('button', { name: 'Open' })
  await act(async () => {})
  expect(screen.queryByText('View live location')).toBeNull()
})

it('once a share is over, it leads the host to a new one', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true })
  const { user, backend } = open(({ data }) => data.locationSharing.push(createSession('ada')))
  await screen.findByText('View live location')
  backend.control.answer('EventHostLiveLocationCard_Query', { status: 500, times: Infinity })
  vi.setSystemTime(Date.now() + 3_600_001)
  await user.click(screen.getByRole('button', { name: 'Open' }))
  await screen.findByRole('button', { name: 'Start sharing live location' })
})

it('the card sends a request every 15 seconds, one at a time, and disappears once the host has stopped', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true })
  const session = createSession('ada')
  const { backend } = open(({ data }) => data.locationSharing.push(session))
  const question = 'EventHostLiveLocationCard_Query'
  const after = async (seconds: number) => {
    await act(() => vi.advanceTimersByTimeAsync(1000 * seconds))
    return backend.control.getReceived(question).length
  }
  await screen.findByText('View live location')
  // The response takes longer than the interval between two requests.
  backend.control.answer(question, { after: 20_000 })
  expect(await after(16)).toBe(1)
  expect(await after(16)).toBe(1)
  session.isStopped = true
  expect(await after(15)).toBe(2)
  await waitFor(() => expect(screen.queryByText('View live location')).toBeNull())
  expect(await after(60)).toBe(2)
})
