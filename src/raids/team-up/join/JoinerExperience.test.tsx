import { act, screen, waitFor } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { AnalyticsContext } from '@/core/analytics/AnalyticsContext'
import { type CurrentLocation, CurrentLocationContext } from '@/location/position/CurrentLocationContext'
import { ToastProvider } from '@/ui/toasts/ToastProvider'
import { sendMutation } from '../../../../backend/graphql/sendMutation'
import { sendOperation } from '../../../../backend/graphql/sendOperation'
import { findObject } from '../../../../backend/map/objects/findObjects'
import { readRaid } from '../../../../backend/map/objects/readRaid'
import { findLobbyOf } from '../../../../backend/raids/team-up/matchmaker'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { simulateMapScript } from '../../../../testing/simulateMapScript'
import { startBackend } from '../../../../testing/startBackend'
import { JoinersInQueueProvider } from '../JoinersInQueueProvider'
import '../TeamUp'
import { TeamUpContext } from '../TeamUpContext'
import TeamUpDrawer from '../TeamUpDrawer'

const GYM = 'mrl-gym-12800-8516-1'

const IS_OPEN = { isTeamUpOpen: true, initialRaidToHostMapObjectId: null } as never

const trackClientTeamUpAction = vi.fn(async () => {})
const countTracked = (action: string) =>
  trackClientTeamUpAction.mock.calls.filter(([type]: unknown[]) => type === action).length

beforeEach(() => {
  trackClientTeamUpAction.mockClear()
  // The radar reports that it can't play without a worker.
  vi.spyOn(console, 'error').mockReturnValue()
  vi.useFakeTimers({ shouldAdvanceTime: true })
})
afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
})

/** Prepares Ada to join a raid. If `km` is null, nobody knows where she is. */
function open({ km = 0.05 as number | null, change = {} } = {}) {
  simulateMapScript()
  const backend = startBackend()
  const endTime = new Date(Date.now() + 3_600_000).toISOString()
  backend.control.changeMapObject(GYM, { mrlGym: { raid: { bossName: 'Fennoc', rating: 3, endTime } } })
  backend.control.changePerson('ada', change)
  const { lat, lng } = backend.data.mapObjects.known.get(GYM)!.place
  const awayBy = (km: number) => ({ timestamp: 1, coords: { latitude: lat + km / 111.2, longitude: lng } })
  let known = km === null ? undefined : awayBy(km)
  let found = known
  const listeners = new Set<() => void>()
  const location: CurrentLocation = {
    getKnownPosition: () => known,
    async getCurrentPosition() {
      known = found
      for (const tell of listeners) tell()
      return found
    },
    watchPosition: () => () => {},
    subscribe(tell) {
      listeners.add(tell)
      return () => listeners.delete(tell)
    },
  }
  const show = () =>
    renderWithBackend(
      <ToastProvider>
        <AnalyticsContext value={{ trackClientTeamUpAction } as never}>
          <CurrentLocationContext value={location}>
            <JoinersInQueueProvider>
              <TeamUpContext value={IS_OPEN}>
                <MemoryRouter>
                  <TeamUpDrawer />
                </MemoryRouter>
              </TeamUpContext>
            </JoinersInQueueProvider>
          </CurrentLocationContext>
        </AnalyticsContext>
      </ToastProvider>,
      backend,
    )
  return {
    backend,
    queue: () => sendMutation(backend, 'ada', 'joinRaidQueue', { location: { lat, lng } }),
    host: () => sendMutation(backend, 'bruno', 'startHostingRaid', { mapObjectId: GYM }),
    leaveAsHost: () =>
      sendOperation(backend, 'mutation { leaveRaidLobby { me { id } } }', {}, { as: 'bruno' }),
    /** Ada has 45 seconds left to answer. */
    showOffer() {
      const status = 'PENDING_JOINERS'
      const lobby = backend.control.formRaidLobby({ gym: GYM, host: 'bruno', joiners: ['ada'], status })
      backend.control.ageRaidLobby(lobby, 14.5)
      show()
    },
    show,
    travelTo(km: number) {
      found = awayBy(km)
    },
  }
}

const press = async (name: string) => (await screen.findByRole('button', { name })).click()
const wait = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms))

it('leads from the queue to the host, and back when the host declines', async () => {
  const { queue, host, leaveAsHost, show } = open()
  await queue()
  show()
  await screen.findByText('Finding a raid group for you')
  await screen.findByText('1 trainer in the queue')
  // In a browser, the app can't notify people.
  expect(screen.queryByText(/We’ll notify you/)).toBeNull()

  await host()
  await wait(5000)
  await screen.findByText('We’ve found a raid group for you!')
  await press('Send request to join')
  await screen.findByText('Waiting for the host to accept')
  screen.getByText('1 of 6 trainers have joined')
  expect(screen.queryByRole('button', { name: 'Leave' })).toBeNull()

  await leaveAsHost()
  await wait(5000)
  await screen.findByText('Sorry, the host has declined')
  screen.getByRole('button', { name: 'Leave' })
  await wait(5000)
  await screen.findByText('Finding a raid group for you')

  expect(countTracked('TeamUpV2JoinerQueueWaitingForOtherJoiners')).toBe(1)
  expect(countTracked('TeamUpV2JoinerQueueWaitingForHostAccept')).toBe(1)
})

it('a second tap on the button to decline does not decline the next offer', async () => {
  const { backend, showOffer } = open()
  showOffer()
  const decline = await screen.findByRole('button', { name: 'Decline' })
  const other = 'mrl-gym-12800-8516-0'
  backend.control.changeMapObject(other, {
    mrlGym: { raid: readRaid(findObject(backend.data.mapObjects, GYM)) },
  })
  await sendMutation(backend, 'greta', 'startHostingRaid', { mapObjectId: other })
  decline.click()
  decline.click()
  await waitFor(() => expect(findLobbyOf(backend.data, 'ada')?.gymId).toBe(other))
  await wait(1000)
  expect(findLobbyOf(backend.data, 'ada')?.gymId).toBe(other)
})

it.each([
  ['has declined', () => press('Decline')],
  ['has not answered yet', ({ leaveAsHost }) => leaveAsHost().then(() => wait(5000))],
] as [string, (opened: ReturnType<typeof open>) => Promise<unknown>][])(
  'does not say that the host has declined to somebody who %s',
  async (_, end) => {
    const opened = open()
    opened.showOffer()
    await screen.findByText('We’ve found a raid group for you!')
    await end(opened)
    await screen.findByText('Finding a raid group for you')
    expect(screen.queryByText('Sorry, the host has declined')).toBeNull()
  },
)

it.each([
  { km: 0.08, known: 0.08, remotePassRequired: false },
  { km: 0.09, known: 0.09, remotePassRequired: true },
  { km: null, known: 0, remotePassRequired: false },
])('reports the offer and the answer to the backend from $km km away', async (situation) => {
  const { km, known: distance, remotePassRequired } = situation
  open({ km }).showOffer()
  const match = { dropId: GYM, distance, remotePassRequired, timeQueueing: expect.any(Number) }
  await waitFor(() =>
    expect(trackClientTeamUpAction).toHaveBeenCalledWith('TeamUpV2JoinerQueueWaitingForOtherJoiners', {
      ...match,
      remotePassRequired: remotePassRequired || km === null,
    }),
  )
  expect(Boolean(screen.queryByText('Remote Raid Pass required'))).toBe(remotePassRequired)
  await press('Decline')
  const answer = { ...match, secondsRemaining: 45, hostUserId: 'bruno' }
  const leaving = { leavingSource: 'JoinerRaidFound', timeQueueing: expect.any(Number) }
  const calls = trackClientTeamUpAction.mock.calls as unknown[][]
  expect(calls.filter(([type]) => /RaidFound|Leave|Pass/.test(String(type)))).toEqual([
    ...(km === null ? [] : [['TeamUpV2JoinerLoadRaidFound', match]]),
    ['TeamUpV2LeaveFunnel', leaving],
    ['TeamUpV2JoinerPassMatch', answer],
  ])
})

it('tells somebody who has travelled on while they waited that they need a remote pass', async () => {
  const { queue, host, show, travelTo } = open()
  await queue()
  show()
  await screen.findByText('Finding a raid group for you')
  travelTo(5)
  await host()
  await wait(5000)
  await screen.findByText('Remote Raid Pass required')
})

it('asks to join once, however often somebody taps, so that they can leave at once', async () => {
  const { backend, showOffer } = open()
  showOffer()
  const join = await screen.findByRole('button', { name: 'Send request to join' })
  join.click()
  join.click()
  await screen.findByText('Waiting for the host to accept')
  await wait(1000)
  expect(backend.control.getReceived('JoinRaidLobbyMutation')).toHaveLength(1)
})

it('sends the request at once on a slow network, since there is only a minute to answer', async () => {
  const { backend, showOffer } = open()
  showOffer()
  await waitFor(() => expect(backend.control.getReceived('useTeamUpEligibility_Query')).toHaveLength(1))
  backend.control.answer('useTeamUpEligibility_Query', { never: true })
  await press('Send request to join')
  await screen.findByText('Waiting for the host to accept')
})

it('takes somebody who may not play out of the group, and says why', async () => {
  const refusal = { local: 'DAILY_LIMIT', remote: 'DAILY_LIMIT' }
  const { backend, showOffer } = open({ change: { mrlRaidEligibility: refusal } })
  showOffer()
  await press('Send request to join')
  await screen.findByText('You’ve reached your raid limit for today')
  await screen.findByRole('button', { name: /^Join a Raid/ })
  expect(backend.control.getReceived('JoinRaidLobbyMutation')).toHaveLength(0)
  expect(countTracked('TeamUpV2JoinerSendRequestToJoin')).toBe(0)
})

it.each([
  { status: 500 },
  { body: { data: { me: { id: 'ada', mrlRaidEligibility: null, friendCount: null } } } },
])('keeps the offer when it can’t find out whether the person may play: %j', async (answer) => {
  const { backend, showOffer } = open()
  backend.control.answer('useTeamUpEligibility_Query', { ...answer, times: Infinity })
  showOffer()
  await press('Send request to join')
  await screen.findByText('Sorry, something went wrong. Please try again.')
  screen.getByText('We’ve found a raid group for you!')
  expect(backend.control.getReceived('LeaveRaidLobbyMutation')).toHaveLength(0)
})
