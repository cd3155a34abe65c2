import { act, screen, waitFor } from '@testing-library/react'
import { useRelayEnvironment } from 'react-relay'
import { MemoryRouter } from 'react-router'
import type { Environment } from 'relay-runtime'
import { beforeAll, expect, it, vi } from 'vitest'
import { AppInterop } from '@/core/host/AppInterop'
import { CurrentLocationContext } from '@/location/position/CurrentLocationContext'
import { EventDetailsProvider } from '@/meetups/card/lazyCards'
import { DeleteEventMutation } from '@/meetups/edit/DeleteEventMutation'
import { createMeetup } from '../../../backend/meetups/Meetup'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import MRLCommunityEventsQR from './MRLCommunityEventsQR'

// Runs before the imports above, whose modules check whether they are inside a game when they load.
vi.hoisted(() => Object.assign(window, { __QUILLMAR_APP_INTEROP__: { logout: () => false } }))

beforeAll(() => EventDetailsProvider.preload())

const HERE = { latitude: 51.5, longitude: -0.1 }
const POSITION = { timestamp: Date.now() + 60_000, coords: HERE }
const location = {
  getCurrentPosition: async () => POSITION,
  watchPosition: () => () => {},
  getKnownPosition: () => POSITION,
  subscribe: () => () => {},
}

let environment: Environment
function Session() {
  environment = useRelayEnvironment()
  return null
}

/** Opens the list with these meetups, which are near the person and tagged with a live event. */
function open(names: string[]) {
  const backend = startBackend()
  const place = { lat: HERE.latitude, lng: HERE.longitude }
  backend.data.mapObjects.crowd = 0
  for (const name of names) {
    const meetup = createMeetup({ id: name, name, place, creatorId: 'ada', liveEventId: 'moorfest' })
    backend.data.meetups.known.set(name, meetup)
    backend.data.mapObjects.placed.set(name, {
      id: `at-${name}`,
      mapObjectType: 'CA_EVENT',
      isHidden: false,
      place,
      event: { id: name },
    })
  }
  renderWithBackend(
    <MemoryRouter>
      <Session />
      <CurrentLocationContext value={location}>
        <MRLCommunityEventsQR liveEventId="moorfest" />
      </CurrentLocationContext>
    </MemoryRouter>,
    backend,
  )
  return backend
}

it('marks the whole list as seen when the person goes back to the game', async () => {
  const backend = open(['Morning', 'Evening'])
  await screen.findByText('Evening')
  // An effect adds the logout listener a moment after the list shows.
  await act(async () => {})
  AppInterop.logout()
  await waitFor(() =>
    expect(backend.control.getReceived('MarkMeetupsSeenMutation').map(({ variables }) => variables)).toEqual([
      { input: { meetupIds: ['Morning', 'Evening'] } },
    ]),
  )
})

it('removes a meetup from the list when its host deletes it', async () => {
  open(['Morning', 'Evening'])
  await screen.findByText('Evening')
  await DeleteEventMutation.commit(environment, { clubId: '', eventId: 'Evening' })
  await waitFor(() => expect(screen.queryByText('Evening')).toBeNull())
  expect(screen.getByText('Morning')).toBeTruthy()
})

it('says that there are no meetups, and marks nothing as seen', async () => {
  const backend = open([])
  await screen.findByText('No meetups here yet.')
  AppInterop.logout()
  await new Promise((resolve) => setTimeout(resolve, 50))
  expect(backend.control.getReceived('MarkMeetupsSeenMutation')).toEqual([])
})
