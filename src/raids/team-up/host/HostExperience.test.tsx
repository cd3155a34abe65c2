import { act, screen, waitFor } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { afterEach, expect, it, vi } from 'vitest'
import { PoiChatContext } from '@/chat/places/PoiChatContext'
import { AnalyticsContext } from '@/core/analytics/AnalyticsContext'
import { CurrentLocationContext, type DevicePosition } from '@/location/position/CurrentLocationContext'
import { ToastProvider } from '@/ui/toasts/ToastProvider'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { simulateMapScript } from '../../../../testing/simulateMapScript'
import { signIn, startBackend } from '../../../../testing/startBackend'
import '../TeamUp'
import { TeamUpContext } from '../TeamUpContext'
import TeamUpDrawer from '../TeamUpDrawer'

const GYM = 'mrl-gym-12800-8516-0'
const BOSS = 'Grumbletoad'

const trackClientTeamUpAction = vi.fn(async () => {})
const hideTeamUp = vi.fn()

afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
  trackClientTeamUpAction.mockClear()
  hideTeamUp.mockClear()
})

interface Situation {
  /** The gym whose card the person comes from. */
  gym?: string | null
  /** How far north of the gym with the boss the person is. */
  km?: number
  /** How far off that may be, in metres. */
  accuracy?: number
  /** How many others are watching the device's position. */
  watchers?: number
  as?: string
  arrange?: (backend: ReturnType<typeof startBackend>) => void
}

function open({ gym = GYM, km = 0, accuracy, watchers = 0, as = 'ada', arrange }: Situation = {}) {
  vi.spyOn(console, 'error').mockReturnValue()
  simulateMapScript()
  const backend = startBackend()
  signIn(backend, as)
  const raid = { bossName: BOSS, rating: 5, endTime: new Date(Date.now() + 2_400_000).toISOString() }
  backend.control.changeMapObject(GYM, { mrlGym: { raid } })
  arrange?.(backend)
  const { location } = backend.data.mapObjects.known.get(GYM)!.mrlGym as {
    location: DevicePosition['coords']
  }
  const listeners = new Set<() => void>()
  let position: DevicePosition
  const walkTo = (km: number) => {
    position = { timestamp: 1, coords: { ...location, latitude: location.latitude + km / 111.2 }, accuracy }
    // Without anybody watching, the device doesn't report its moves.
    for (const tell of listeners) if (watchers) tell()
  }
  walkTo(km)
  const device = {
    getKnownPosition: () => position,
    getCurrentPosition: async () => position,
    watchPosition: () => {
      watchers++
      return () => void watchers--
    },
    subscribe(tell: () => void) {
      listeners.add(tell)
      return () => listeners.delete(tell)
    },
  }
  const draw = (initialRaidToHostMapObjectId: string | null) => (
    <MemoryRouter>
      <ToastProvider>
        <AnalyticsContext value={{ trackClientTeamUpAction } as never}>
          <CurrentLocationContext value={device}>
            <PoiChatContext value={null}>
              <TeamUpContext
                value={{ isTeamUpOpen: true, initialRaidToHostMapObjectId, hideTeamUp } as never}
              >
                <TeamUpDrawer />
              </TeamUpContext>
            </PoiChatContext>
          </CurrentLocationContext>
        </AnalyticsContext>
      </ToastProvider>
    </MemoryRouter>
  )
  const { user, rerender } = renderWithBackend(draw(gym), backend)
  return {
    backend,
    walkTo: (km: number) => act(() => walkTo(km)),
    comeFrom: (gym: string) => rerender(draw(gym)),
    press: async (name: string | RegExp) =>
      user.click(await screen.findByRole('button', { name, busy: false })),
  }
}

/** What was reported to the backend about the person's way as a host. */
const getActions = () =>
  (trackClientTeamUpAction.mock.calls as unknown as [string, object?][]).filter(([name]) =>
    /Host|NotEligible|Leave/.test(name),
  )

it('somebody who is too far from a gym hosts its raid with a remote pass, even if their position fluctuates', async () => {
  const { press, walkTo } = open({ gym: null, km: 0.3, watchers: 1 })
  await press(/^Host a Raid/)
  expect((await screen.findByRole<HTMLButtonElement>('button', { name: 'Next' })).disabled).toBe(true)
  await press(new RegExp(BOSS))
  await press('Next')
  await press('I can use a Remote Raid Pass')
  await screen.findByText('You’re ready to host!')
  walkTo(0.31)
  await press('Start hosting')
  await screen.findByText('Finding a raid group for you')

  const [[, offer], ...actions] = getActions() as [[string, { raids: object[] }], ...[string, object][]]
  const raid = { dropId: GYM, difficulty: 5, distance: 0.3, remotePassRequired: true }
  expect(offer.raids).toContainEqual(raid)
  expect(actions.slice(0, 4)).toEqual(
    [
      'TeamUpV2HostLoadDistanceValidation',
      'TeamUpV2HostDistanceValidationClickUseRemotePass',
      'TeamUpV2HostLoadReadyToHost',
      'TeamUpV2HostClickStartHosting',
    ].map((name) => [name, { dropId: GYM }]),
  )
})

it('the device is watched while somebody goes to the gym whose card they came from', async () => {
  const { press, walkTo } = open({ km: 0.3 })
  await press('I’ll get closer')
  walkTo(0.09)
  screen.getByRole('button', { name: 'Waiting for you to get there' })
  walkTo(0.08)
  walkTo(0.09)
  screen.getByText('You’re ready to host!')
  await press('Leave')
  expect(getActions().at(-1)![1]).toEqual({ leavingSource: 'HostReadyToHost', timeQueueing: 0 })
  expect(hideTeamUp).toHaveBeenCalledOnce()
})

it('somebody who may be at the gym is not told that they are too far away', async () => {
  open({ km: 0.7, accuracy: 2000 })
  await screen.findByText('We only know roughly where you are')
})

it('hosting that fails can be tried again, and quick taps start it once', async () => {
  const { backend, press } = open({
    arrange: ({ control }) => control.answer('StartHostingRaidMutation', { status: 500 }),
  })
  await press('Start hosting')
  await screen.findByText('Sorry, something went wrong. Please try again.')
  const start = await screen.findByRole('button', { name: 'Start hosting', busy: false })
  act(() => {
    start.click()
    start.click()
  })
  await screen.findByText('Finding a raid group for you')
  expect(backend.control.getReceived('StartHostingRaidMutation')).toHaveLength(2)
})

it('people who may not play from afar are told why', async () => {
  const { press } = open({ km: 0.3, as: 'uma' })
  await press('I can use a Remote Raid Pass')
  await screen.findByText('You’ve reached your raid limit for today')
  screen.getByText('You are too far from the gym')
  expect(getActions().at(-1)![0]).toBe('TeamUpV2NotEligibleClick')
})

it('other raids are offered if the one from a card is not available', async () => {
  const { comeFrom } = open({ gym: 'gone' })
  expect((await screen.findByRole<HTMLButtonElement>('button', { name: 'Next' })).disabled).toBe(true)
  comeFrom(GYM)
  await screen.findByText('You’re ready to host!')
})

it('nobody is ready to host a raid that is over', async () => {
  open()
  await screen.findByText('You’re ready to host!')
  vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 24 * 3_600_000)
  act(() => void document.dispatchEvent(new Event('visibilitychange')))
  expect(screen.queryByText('You’re ready to host!')).toBeNull()
  await screen.findByRole('button', { name: 'Return' })
})

it('a failed search for raids can be repeated', async () => {
  const { press } = open({
    arrange: ({ control }) => control.answer('useHostableRaids_Query', { status: 500 }),
  })
  await press('Reload')
  await screen.findByText('You’re ready to host!')
})

it('if there are no raids, there is only a way back', async () => {
  const { press, walkTo } = open({ gym: 'gone', watchers: 1 })
  await screen.findByRole('button', { name: 'Next' })
  walkTo(5)
  screen.getAllByText('Sorry, there are no raids to host near you at the moment')
  await press('Return')
  const leaving = { leavingSource: 'HostRaidPicker', timeQueueing: 0 }
  expect(getActions().slice(1)).toEqual([['TeamUpV2LeaveFunnel', leaving]])
})

const request = { dropId: GYM, userIds: ['bruno', 'cleo'] }
const arrange = ({ control }: ReturnType<typeof startBackend>, host = 'ada') => {
  const lobby = { gym: GYM, host, joiners: request.userIds, status: 'PENDING_HOST' } as const
  control.ageRaidLobby(control.formRaidLobby(lobby), 20)
}

it('a host accepts everybody who wants to join', async () => {
  const { backend, press } = open({ gym: null, arrange })
  await screen.findByText('Bruno Okafor')
  expect(screen.queryByText('Ada Fernsby')).toBeNull()
  await press('Accept all')
  await waitFor(() => expect(backend.data.teamUp.lobbies[0]!.status).toBe('ACTIVE'))
  expect(getActions()).toEqual([
    ['TeamUpV2HostLoadAcceptAllRequestScreen', request],
    ['TeamUpV2HostClickAcceptAllRequest', { ...request, secondsRemaining: 39 }],
  ])
})

it('a host who may not play leaves those who want to join', async () => {
  const { backend } = open({ gym: null, as: 'uma', arrange: (backend) => arrange(backend, 'uma') })
  // When something loads during a simulated tap, React may never draw again.
  const button = await screen.findByRole('button', { name: 'Accept all' })
  button.click()
  await screen.findByText('You’ve reached your raid limit for today')
  await waitFor(() => expect(backend.data.teamUp.lobbies).toEqual([]))
  expect(getActions().at(-1)![1]).toMatchObject({ leavingSource: 'HostAcceptAll' })
})

it('finds out what became of a raid whose host did not answer in time', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true })
  const { backend } = open({
    gym: null,
    arrange(backend) {
      arrange(backend)
      const lobby = backend.data.teamUp.lobbies[0]!
      clearTimeout(lobby.timer)
      lobby.statusSince -= 60_000
    },
  })
  await screen.findByRole('button', { name: 'Accept all' })
  await act(() => vi.advanceTimersByTimeAsync(10_000))
  screen.getByRole('button', { name: 'Accept all' })
  backend.data.teamUp.lobbies = []
  await act(() => vi.advanceTimersByTimeAsync(5000))
  await screen.findByRole('button', { name: /^Host a Raid/ })
})
