import { act, screen, waitFor, within } from '@testing-library/react'
import { Link, MemoryRouter } from 'react-router'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { TeamUpProvider } from '@/activity/page/TeamUpProvider'
import { FeatureFlagContext } from '@/core/flags/FeatureFlagContext'
import { announceNetworkRecovery } from '@/core/http/networkRecoveries'
import { IsLoggedInContext } from '@/core/session/IsLoggedInContext'
import { TimeMs } from '@/core/time/TimeMs'
import { CurrentLocationContext, type DevicePosition } from '@/location/position/CurrentLocationContext'
import { ToastContext } from '@/ui/toasts/ToastContext'
import { sendMutation } from '../../../backend/graphql/sendMutation'
import { Address, getAddress } from '../../../testing/Address'
import { goOffline } from '../../../testing/goOffline'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { JoinersInQueueProvider } from './JoinersInQueueProvider'
import { useTeamUpDrawer } from './TeamUpContext'
// Imported here so that these parts, which the app loads lazily, don't slow down a test.
import '@/chat/places/PoiChatDrawer'
import './TeamUp'
import './TeamUpDrawer'

const GYM = 'mrl-gym-12800-8516-1'
const STATUS = 'TeamUpRefetch_Query'
const SORRY = 'Sorry, something went wrong. Please try again.'
const LOST = "Sorry, we can't find your location"

beforeEach(() => {
  vi.useFakeTimers({ shouldAdvanceTime: true })
  vi.spyOn(console, 'error').mockReturnValue()
})
afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
  // Otherwise, what has failed in one test would be tried again in the next.
  announceNetworkRecovery()
})

function Opener() {
  const { showTeamUp, showTeamUpWithIntentToHostRaid } = useTeamUpDrawer()
  return (
    <>
      <button type="button" onClick={showTeamUp}>
        Open
      </button>
      <button type="button" onClick={() => showTeamUpWithIntentToHostRaid(GYM)}>
        Host at the gym
      </button>
    </>
  )
}

interface Situation {
  backend?: ReturnType<typeof startBackend>
  /** If false, the device does not say where it is until `locate` is called. */
  isLocated?: boolean
  opener?: string
}

/** Opens team-up for somebody at a gym with a raid. */
async function open({ backend = startBackend(), isLocated = true, opener = 'Open' }: Situation = {}) {
  const raid = { bossName: 'Fennoc', rating: 5, endTime: new Date(Date.now() + TimeMs.HOUR).toISOString() }
  backend.control.changeMapObject(GYM, { mrlGym: { raid } })
  const { lat: latitude, lng: longitude } = backend.data.mapObjects.known.get(GYM)!.place
  const found: DevicePosition = { timestamp: 1, coords: { latitude, longitude } }
  let known = isLocated ? found : undefined
  const listeners = new Set<() => void>()
  const location = {
    getKnownPosition: () => known,
    getCurrentPosition: async () => known,
    watchPosition: () => () => {},
    subscribe(tell: () => void) {
      listeners.add(tell)
      return () => listeners.delete(tell)
    },
  }
  const said: string[] = []
  const say = (text: string) => void said.push(text)
  const { user } = renderWithBackend(
    <FeatureFlagContext value={{ hasFeatureFlag: () => true }}>
      <IsLoggedInContext value>
        <ToastContext value={{ showErrorToast: say, showFeedbackToast: say } as never}>
          <CurrentLocationContext value={location}>
            <JoinersInQueueProvider>
              <MemoryRouter useTransitions={false}>
                <TeamUpProvider>
                  <Opener />
                </TeamUpProvider>
                <Link to="/clubs">Groups</Link>
                <Address />
              </MemoryRouter>
            </JoinersInQueueProvider>
          </CurrentLocationContext>
        </ToastContext>
      </IsLoggedInContext>
    </FeatureFlagContext>,
    backend,
  )
  await user.click(screen.getByText(opener))
  const findButton = (name: RegExp) => screen.findByRole<HTMLButtonElement>('button', { name })
  return {
    ...backend,
    user,
    said,
    findButton,
    press: async (name: RegExp) => {
      await waitFor(async () => expect((await findButton(name)).disabled).toBe(false))
      await user.click(await findButton(name))
    },
    locate: () =>
      act(() => {
        known = found
        for (const tell of listeners) tell()
      }),
    countQuestions: () => backend.control.getReceived(STATUS).length,
    pass: (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms)),
  }
}

const untilQueueing = () => screen.findByText('Finding a raid group for you')

it('lets somebody in as soon as they have made room in their friends list', async () => {
  const backend = startBackend()
  backend.control.changePerson('ada', { friendIds: ['bruno', 'greta'], maxFriends: 2 })
  const { press, said } = await open({ backend })
  await press(/^Join a Raid/)
  await waitFor(() => expect(said).toEqual(['To use Team Up, make room in your friends list']))
  backend.control.changePerson('ada', { friendIds: ['bruno'] })
  await press(/^Join a Raid/)
  await untilQueueing()
})

it('does not ask again whether somebody may play each time they go back to the raids', async () => {
  const { press, control } = await open()
  for (const name of [/^Host a Raid/, /^Back/, /^Host a Raid/, /^Back/]) await press(name)
  expect(control.getReceived('useTeamUpEligibility_Query')).toHaveLength(1)
})

it('leads into the queue and back, each time as a new attempt', async () => {
  const backend = startBackend()
  // However late the answer is, the opening counts for this attempt.
  backend.control.answer(STATUS, { after: TimeMs.SECOND })
  const { press, findButton, data, pass } = await open({ backend })
  await press(/^Join a Raid/)
  await untilQueueing()
  expect(data.teamUp.seekers).toHaveLength(1)
  await press(/^Leave/)
  await findButton(/^Join a Raid/)
  expect(data.teamUp.seekers).toEqual([])
  await pass(TimeMs.SECOND)
  const tracked = data.analytics.map(({ actionType }) => actionType)
  const begin = 'TeamUpV2StartFunnel'
  expect(data.analytics[0]).toMatchObject({ actionType: begin, payload: { view: 'activity_center' } })
  expect(tracked).toEqual(expect.arrayContaining([begin, 'TeamUpV2OpenDrawer', 'TeamUpV2LeaveFunnel', begin]))
  expect(tracked.filter((type) => type === begin)).toHaveLength(2)
})

it('neither waits for a response from before somebody left, nor lets it bring them back', async () => {
  const { press, control, countQuestions, pass } = await open()
  await press(/^Join a Raid/)
  await untilQueueing()
  const asked = countQuestions()
  const release = control.hold(STATUS, { isDone: true })
  await pass(6 * TimeMs.SECOND)
  expect(countQuestions()).toBe(asked + 1)
  await press(/^Leave/)
  await waitFor(() => expect(countQuestions()).toBe(asked + 2))
  release()
  await pass(TimeMs.SECOND)
  expect(screen.queryByText('Finding a raid group for you')).toBeNull()
})

it.each([
  ['lost', { status: 504, isDone: true }, []],
  ['a failure', { status: 500 }, [SORRY]],
])('when the response to joining is %s, people see where they stand', async (_, answer, words) => {
  const { press, findButton, control, said } = await open()
  control.answer('JoinRaidQueueMutation', answer)
  await press(/^Join a Raid/)
  if (words.length) await waitFor(() => expect(said).toEqual(words))
  else await untilQueueing()
  expect(said).toEqual(words)
  await findButton(words.length ? /^Join a Raid/ : /^Leave/)
})

it('says that the search for raids has failed, tries again, and lets people join in the meantime', async () => {
  const backend = startBackend()
  backend.control.answer('useHostableRaids_Query', { status: 500 })
  const { press, findButton } = await open({ backend })
  expect((await screen.findByRole('alert')).textContent).toContain("We couldn't load the raids near you")
  expect((await findButton(/^Host a Raid/)).disabled).toBe(true)
  expect((await findButton(/^Join a Raid/)).disabled).toBe(false)
  await press(/^Retry/)
  await press(/^Host a Raid/)
  await waitFor(() => expect(screen.queryByRole('button', { name: /^Join a Raid/ })).toBeNull())
})

it('says when there is nothing to host, but offers a raid that begins a moment later', async () => {
  const backend = startBackend()
  backend.control.answer('useHostableRaids_Query', { body: { data: { mapObjectsInLatLngBounds: [] } } })
  const { press, findButton, user } = await open({ backend })
  expect((await findButton(/^Host a Raid Sorry, there are no raids/)).disabled).toBe(true)
  await press(/^Close/)
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  await user.click(screen.getByText('Host at the gym'))
  await findButton(/^Start hosting/)
})

it('nobody joins from an unknown place, until the device says where it is', async () => {
  const { press, said, data, locate, findButton } = await open({ isLocated: false })
  expect((await screen.findByRole('alert')).textContent).toContain(LOST)
  await press(/^Join a Raid/)
  expect(said).toEqual([LOST])
  expect(data.teamUp.seekers).toEqual([])
  locate()
  await waitFor(async () => expect((await findButton(/^Host a Raid/)).disabled).toBe(false))
  await press(/^Join a Raid/)
  await untilQueueing()
})

it('people in the queue can leave, even if their position is no longer known', async () => {
  const backend = startBackend()
  await sendMutation(backend, 'ada', 'joinRaidQueue', { location: { lat: 51.4769, lng: 0.001 } })
  const { press, data } = await open({ backend, isLocated: false })
  await press(/^Leave/)
  await waitFor(() => expect(data.teamUp.seekers).toEqual([]))
})

it('keeps its title while it loads and after a failure, from which it recovers', async () => {
  const backend = startBackend()
  const release = backend.control.hold(STATUS, { status: 500 })
  const { press, findButton } = await open({ backend })
  const drawer = await screen.findByRole('dialog', { name: 'Team Up' })
  release()
  await within(drawer).findByRole('button', { name: 'Retry' })
  await press(/^Retry/)
  await findButton(/^Join a Raid/)
})

it('asks at most 120 times in ten minutes while somebody waits, and not while the app is in the background', async () => {
  const { press, countQuestions, pass } = await open()
  await press(/^Join a Raid/)
  await untilQueueing()
  const begin = countQuestions()
  for (let seconds = 0; seconds < 600; seconds += 5) await pass(5 * TimeMs.SECOND)
  const asked = countQuestions()
  expect(asked - begin).toBeGreaterThan(90)
  expect(asked - begin).toBeLessThanOrEqual(120)

  const turn = (isHidden: boolean) =>
    act(async () => {
      vi.spyOn(document, 'hidden', 'get').mockReturnValue(isHidden)
      document.dispatchEvent(new Event('visibilitychange'))
    })
  await turn(true)
  await pass(TimeMs.MINUTE)
  expect(countQuestions()).toBeLessThanOrEqual(asked + 1)
  const before = countQuestions()
  await turn(false)
  expect(countQuestions()).toBe(before + 1)
})

it('shows the latest status as soon as the network is back', async () => {
  const backend = startBackend()
  const { press } = await open({ backend })
  await press(/^Join a Raid/)
  await untilQueueing()
  const comeBack = goOffline()
  backend.control.formRaidLobby({ gym: GYM, host: 'bruno', joiners: ['ada'], status: 'PENDING_JOINERS' })
  comeBack()
  await screen.findByRole('button', { name: /^Send request/ })
})

it('shows the latest status to somebody who closes it and opens it again at once', async () => {
  const { press, findButton, control, user } = await open()
  await findButton(/^Join a Raid/)
  // With animations, it takes a moment to close.
  vi.spyOn(window, 'matchMedia').mockReturnValue({ matches: false } as MediaQueryList)
  vi.spyOn(Element.prototype, 'animate').mockReturnValue({ currentTime: 0, cancel: () => {} } as never)
  await press(/^Close/)
  control.formRaidLobby({ gym: GYM, host: 'bruno', joiners: ['ada'], status: 'PENDING_JOINERS' })
  await user.click(screen.getByText('Open'))
  await findButton(/^Send request/)
})

it('somebody who comes to host a raid while they have an offer sees the offer', async () => {
  const backend = startBackend()
  backend.control.formRaidLobby({ gym: GYM, host: 'bruno', joiners: ['ada'], status: 'PENDING_JOINERS' })
  const { findButton } = await open({ backend, opener: 'Host at the gym' })
  await findButton(/^Send request/)
})

it('leads on to the chat of a raid that is on, and closes', async () => {
  const backend = startBackend()
  backend.control.formRaidLobby({ gym: GYM, host: 'bruno', joiners: ['ada'] })
  await open({ backend })
  await screen.findByRole('dialog', { name: 'Chat' })
  await waitFor(() => expect(screen.queryByRole('dialog', { name: 'Team Up' })).toBeNull())
})

it('does not open that chat for somebody who has closed team-up in the meantime', async () => {
  const backend = startBackend()
  backend.control.formRaidLobby({ gym: GYM, host: 'bruno', joiners: ['ada'] })
  const release = backend.control.hold('JoinEphemeralChatMutation')
  const { press, pass } = await open({ backend })
  await waitFor(() => expect(backend.control.getReceived('JoinEphemeralChatMutation')).toHaveLength(1))
  await press(/^Close/)
  release()
  await pass(TimeMs.SECOND)
  expect(screen.queryByRole('dialog')).toBeNull()
})

it.each([
  ['/activity-center', false],
  ['/clubs', true],
])(
  '“Quillmar Map” leads to %s, if the person goes elsewhere in the meantime: %s',
  async (address, goesOn) => {
    const { press, pass } = await open()
    await press(/^Quillmar Map/i)
    if (goesOn) act(() => screen.getByText('Groups').click())
    await pass(TimeMs.SECOND)
    expect(getAddress()).toBe(address)
  },
)
