import { act, screen, waitFor, within } from '@testing-library/react'
import { graphql } from 'react-relay'
import { Link, MemoryRouter } from 'react-router'
import { afterEach, beforeAll, expect, it, vi } from 'vitest'
import type { EventCardTest_Query } from '@/__generated__/EventCardTest_Query.graphql'
import { createUtmSource } from '@/core/analytics/createUtmSource'
import { UtmSourceContext } from '@/core/analytics/UtmSourceContext'
import { QueryView } from '@/core/graphql/QueryView'
import {
  type BackgroundLocation,
  BackgroundLocationContext,
} from '@/location/background/BackgroundLocationContext'
import { CurrentLocationContext } from '@/location/position/CurrentLocationContext'
import { ToastProvider } from '@/ui/toasts/ToastProvider'
import { BlockedUserContext, type BlockedUsers } from '@/users/blocked/BlockedUserContext'
import { createMeetup, type Meetup } from '../../../backend/meetups/Meetup'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import '../actions/OpenMeetupDialog'
import EventCard from './EventCard'

const MINUTE_MS = 60_000
const minutes = (count: number) => Date.now() + count * MINUTE_MS
const HERE = { lat: 51.5, lng: -0.1 }
const IS_ON = { startsAt: minutes(-5), endsAt: minutes(60), place: HERE }

const reminders: BackgroundLocation = {
  permissionState: 'granted',
  requestPermissions: async () => {},
  createMeetupCheckInGeofence: vi.fn(async () => {}),
  removeMeetupCheckInGeofence: vi.fn(async () => {}),
  updatePreferences: async () => {},
}
const blocked: BlockedUsers = { isUserBlocked: (id) => id === 'greta', hasUserBlockedMe: () => false }

// Loads the lazy code ahead, so that the first test does not wait for it.
beforeAll(() => import('../actions/OpenMeetupDialog'))
afterEach(() => void vi.clearAllMocks())

/**
 * Opens one meetup as a card. Ada looks at it, is `awayKm` north of it, and has come by a link with this query. With
 * `null`, she doesn't allow the app to know where she is.
 */
async function open(changes: Partial<Meetup>, awayKm: number | null = 0, linkQuery = '', accuracy = 12) {
  const backend = startBackend()
  const meetup = createMeetup({ id: 'm', name: 'Raid hour', answers: new Map(), ...changes })
  backend.data.meetups.known = new Map([[meetup.id, meetup]])
  const coords = { latitude: HERE.lat + (awayKm ?? 0) / 111.2, longitude: HERE.lng }
  const location = {
    getKnownPosition: () => undefined,
    getCurrentPosition: async () =>
      awayKm === null ? undefined : { timestamp: Date.now(), coords, accuracy },
    watchPosition: () => () => {},
    subscribe: () => () => {},
  }
  const utmSource = createUtmSource(() => {})
  utmSource.handleUtmParameters(linkQuery)
  const page = renderWithBackend(
    <MemoryRouter>
      <UtmSourceContext value={utmSource}>
        <ToastProvider>
          <BlockedUserContext value={blocked}>
            <BackgroundLocationContext value={reminders}>
              <CurrentLocationContext value={location}>
                <QueryView<EventCardTest_Query>
                  query={graphql`
                  query EventCardTest_Query {
                    me {
                      futureAndOngoingRsvpedMeetups {
                        id
                      }
                      ...EventCard_me
                    }
                    event(id: "m") {
                      ...EventCard_event
                    }
                  }
                `}
                  variables={{}}
                >
                  {({ me, event }) => (
                    <>
                      <output aria-label="Mine">
                        {me!.futureAndOngoingRsvpedMeetups!.map(({ id }) => id).join()}
                      </output>
                      <EventCard event={event!} me={me!} entryData={{ entryPoint: 'Group' }} />
                    </>
                  )}
                </QueryView>
              </CurrentLocationContext>
            </BackgroundLocationContext>
          </BlockedUserContext>
        </ToastProvider>
      </UtmSourceContext>
      <Link to="/elsewhere">Elsewhere</Link>
    </MemoryRouter>,
    backend,
  )
  return { ...page, meetup, press: async (name: string) => page.user.click(await findButton(name)) }
}
const findButton = (name: string) => screen.findByRole('button', { name })

it('joins and leaves a meetup, and updates the list of the person’s own meetups', async () => {
  const { press, backend } = await open({})
  await press('Join meetup')
  await findButton("I'm going")
  expect(await screen.findByText('1 Going', { exact: false })).toBeTruthy()
  expect(screen.getByLabelText('Mine').textContent).toBe('m')
  expect(backend.control.getReceived('JoinEventMutation')[0]!.variables).toEqual({
    input: { eventId: 'm', entryPoint: 'Group' },
  })
  expect(reminders.createMeetupCheckInGeofence).toHaveBeenCalledWith(expect.objectContaining({ id: 'm' }))
})

it.each([
  ['asks whether to invite friends', 1, () => {}],
  [
    'interrupts nobody who has gone elsewhere before the answer',
    0,
    () => screen.getByText('Elsewhere').click(),
  ],
])('%s', async (_, questions, act) => {
  const { press, backend } = await open({})
  const release = backend.control.hold('JoinEventMutation')
  await press('Join meetup')
  act()
  release()
  await findButton("I'm going")
  await waitFor(() => expect(reminders.createMeetupCheckInGeofence).toHaveBeenCalled())
  await new Promise(requestAnimationFrame)
  expect(screen.queryAllByText('Would you like to invite friends', { exact: false })).toHaveLength(questions)
})

it('lets somebody who is going change their mind', async () => {
  const { press } = await open({ answers: new Map([['ada', 'ACCEPTED']]) })
  await press("I'm going")
  await press("I'm Not Going")
  await findButton("I'm not going")
  expect(screen.getByLabelText('Mine').textContent).toBe('')
  expect(reminders.removeMeetupCheckInGeofence).toHaveBeenCalledWith('m')
})

it('reports the link that has brought people here when they join, but not when they leave', async () => {
  const query = '?utm_source=mail&entryPoint=poster'
  const input = { eventId: 'm', entryPoint: 'poster', utmParams: { utmSource: 'mail' } }
  const { press, backend, unmount } = await open({}, 0, query)
  await press('Join meetup')
  await press("I'm going")
  await press("I'm Not Going")
  await findButton("I'm not going")
  expect(backend.control.getReceived('JoinEventMutation')[0]!.variables).toEqual({ input })
  expect(backend.control.getReceived('LeaveEventMutation')[0]!.variables).toEqual({
    input: { eventId: 'm', entryPoint: 'Group' },
  })
  unmount()

  const next = await open(IS_ON, 0, query)
  await next.press('Check in')
  await screen.findByText('Checked in')
  expect(next.backend.control.getReceived('CheckInEventMutation')[0]!.variables).toEqual({ input })
})

it('joins even if the phone’s reminder fails, and shows an error when the join is refused', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  vi.mocked(reminders.createMeetupCheckInGeofence).mockRejectedValueOnce(new Error('No permission'))
  const { press, unmount } = await open({})
  await press('Join meetup')
  await findButton("I'm going")
  expect(screen.queryByText("Sorry, we couldn't add you to the meetup.")).toBeNull()
  unmount()

  const next = await open({})
  next.backend.control.answer('JoinEventMutation', {
    body: { data: { joinEvent: null }, errors: [{ message: 'No' }] },
  })
  await next.press('Join meetup')
  expect(await screen.findByText("Sorry, we couldn't add you to the meetup.")).toBeTruthy()
  expect(await findButton('Join meetup')).toBeTruthy()
  expect(screen.queryByRole('dialog')).toBeNull()
})

it.each([
  ['leaves', 'LeaveEventMutation', ["I'm going", "I'm Not Going"], "You're still marked as going"],
  // Only members of its group may come.
  ['joins its group', 'JoinClubMutation', ['Join meetup'], "we couldn't add you to the meetup"],
])('says so when somebody %s and that fails', async (_, mutation, buttons, message) => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const isGoing = mutation === 'LeaveEventMutation'
  const { press, backend } = await open(
    isGoing ? { answers: new Map([['ada', 'ACCEPTED']]) } : { clubId: 'lantern-society' },
  )
  backend.control.answer(mutation, { status: 503 })
  backend.control.answer('JoinEventMutation', { after: 100 })
  for (const button of buttons) await press(button)
  expect(await screen.findByText(message, { exact: false })).toBeTruthy()
})

it('joins only the meetup if its group refuses somebody, and says so', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const { press, backend } = await open({ clubId: 'lantern-society' })
  backend.control.changePerson('ada', { featureFlags: ['game_map_enable_group_free_check_in'] })
  backend.control.answer('JoinClubMutation', { status: 503 })
  await press('Join meetup')
  expect((await screen.findByRole('alert')).textContent).toBe("Sorry, we couldn't add you to the group.")
})

it('recognises an answer whose response was lost', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const { press, backend, unmount } = await open({})
  const lose = (mutation: string, { control } = backend) =>
    control.answer(mutation, { isDone: true, status: 504 })
  lose('JoinEventMutation')
  await press('Join meetup')
  await findButton("I'm going")
  expect(screen.getByLabelText('Mine').textContent).toBe('m')
  lose('LeaveEventMutation')
  await press("I'm going")
  await press("I'm Not Going")
  await findButton("I'm not going")
  expect(screen.getByLabelText('Mine').textContent).toBe('')
  expect(screen.queryByRole('alert')).toBeNull()
  unmount()

  const next = await open(IS_ON)
  lose('CheckInEventMutation', next.backend)
  await next.press('Check in')
  await screen.findByText('Checked in')
  expect(screen.queryByRole('alert')).toBeNull()
})

it('joins a group for its meetup', async () => {
  const { press, backend } = await open({ clubId: 'lantern-society' })
  await press('Join meetup')
  await findButton("I'm going")
  expect(backend.data.clubs.find(({ id }) => id === 'lantern-society')!.memberIds).toContain('ada')
  expect(await screen.findByText("You've joined")).toBeTruthy()
})

it('checks in people who are there, and does not ask again', async () => {
  const { press, meetup } = await open(IS_ON, 0.9)
  await press('Check in')
  await screen.findByText('Checked in')
  expect(meetup.answers.get('ada')).toBe('CHECKED_IN')
  expect(screen.queryByRole('button', { name: /check/i })).toBeNull()
  expect(reminders.removeMeetupCheckInGeofence).toHaveBeenCalledWith('m')
})

it.each<[string, number | null, Partial<Meetup>, string, number?]>([
  ['somebody whose place is unknown', null, {}, 'Location access is off'],
  ['somebody who is far away', 1.1, {}, 'Too far away. Come within 1 km, or let the host scan your code.'],
  ['a host who is far away', 1.1, { creatorId: 'ada' }, 'Too far away. Come within 1 km to check in.'],
  ['somebody who shares only roughly where they are', 2, {}, 'or turn on precise location', 2000],
  ['a host who does', 2, { creatorId: 'ada' }, "If you're at the meetup, turn on precise location", 2000],
  ['somebody who is far from a live event', 0.6, { liveEventId: 'super-megas' }, 'Come within 0.5 km'],
  [
    'somebody without a game account',
    0,
    { isRewarded: true, game: 'GRIMH' },
    'Sorry, there is no Morletta account',
  ],
])('refuses %s, without a celebration', async (_, awayKm, changes, message, accuracy) => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const { press, meetup } = await open({ ...IS_ON, ...changes }, awayKm, '', accuracy)
  await press('Check in')
  expect(await screen.findByText(message, { exact: false })).toBeTruthy()
  expect(meetup.answers.get('ada')).toBeUndefined()
  expect(screen.queryByRole('dialog')).toBeNull()
})

it('hides the meetup of a blocked person until it is revealed', async () => {
  const { press } = await open({ creatorId: 'greta' })
  expect(await screen.findByText('This meetup is hidden', { exact: false })).toBeTruthy()
  expect(screen.queryByText('Raid hour')).toBeNull()
  await press('View Meetup')
  expect(await screen.findByText('Raid hour')).toBeTruthy()
  await press('Hide Meetup')
  await waitFor(() => expect(screen.queryByText('Raid hour')).toBeNull())
})

it('says how a meetup went once it is over', async () => {
  const answers = new Map([
    ['ada', 'CHECKED_IN'],
    ['bruno', 'ACCEPTED'],
  ] as const)
  await open({ startsAt: minutes(-60), endsAt: minutes(-5), answers })
  expect(await screen.findByText('1 Checked In', { exact: false })).toBeTruthy()
  expect(screen.getByText('Checked in')).toBeTruthy()
  expect(within(document.body).queryByText('Today')).toBeNull()
})

it('shows the local time of somebody who has travelled while their phone slept', async () => {
  const { TZ } = process.env
  process.env.TZ = 'Europe/London'
  await open({ startsAt: Date.UTC(2030, 0, 5, 12), endsAt: Date.UTC(2030, 0, 5, 14) })
  expect(await screen.findByText(/12:00 PM - 2:00 PM/)).toBeTruthy()
  process.env.TZ = 'Asia/Tokyo'
  act(() => void document.dispatchEvent(new Event('visibilitychange')))
  expect(await screen.findByText(/9:00 PM - 11:00 PM/)).toBeTruthy()
  process.env.TZ = TZ
})
