import { act, screen, waitFor, within } from '@testing-library/react'
import { graphql } from 'react-relay'
import { MemoryRouter } from 'react-router'
import { afterEach, beforeAll, expect, it, vi } from 'vitest'
import type { MorlettaSectionsTest_Query } from '@/__generated__/MorlettaSectionsTest_Query.graphql'
import { AnalyticsContext } from '@/core/analytics/AnalyticsContext'
import { entryPointTracker } from '@/core/analytics/entryPointTracker'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { FeatureFlagContext } from '@/core/flags/FeatureFlagContext'
import { LastLoadedContext } from '@/core/graphql/LastLoadedContext'
import { QueryView } from '@/core/graphql/QueryView'
import { TimeMs } from '@/core/time/TimeMs'
import { CurrentLocationContext, type DevicePosition } from '@/location/position/CurrentLocationContext'
import { TeamUpContext } from '@/raids/team-up/TeamUpContext'
import { ToastContext } from '@/ui/toasts/ToastContext'
import { findObjectsWithin } from '../../../backend/map/objects/findObjects'
import { Address, getAddress } from '../../../testing/Address'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { MorlettaSections } from './lazySections'

/** What the app asks for around the person. */
const AROUND = { sw: { lat: 51.469, lng: -0.011 }, ne: { lat: 51.484, lng: 0.013 } }
const HERE = { latitude: 51.4769, longitude: 0.001 }
const ELIGIBILITY = 'useTeamUpEligibility_Query'
const SORRY = 'Sorry, something went wrong. Please try again.'
const GET_GAME = 'Download Morletta to use this feature'
const ALL_FLAGS = [
  FeatureFlag.THV_MEETUPS,
  FeatureFlag.MRL_EXPERIMENT_ONE,
  FeatureFlag.MRL_EXPERIMENT_ONE_STANDALONE_BUTTON,
]

beforeAll(() => MorlettaSections.preload())
afterEach(() => void vi.useRealTimers())

const goNorth = (kilometers: number) => ({ ...HERE, latitude: HERE.latitude + kilometers / 111.32 })

interface Situation {
  flags?: FeatureFlag[]
  dropTypes?: string[]
  /** Whether Ada plays Morletta. */
  isPlayer?: boolean
  /** How far away the raids are, in kilometres. */
  raids?: number[]
}

/**
 * Two power spots, two routes and some raids. The second of each kind is nearer. The second raid ends in 20 minutes.
 * Without raids, there is nothing at all.
 */
async function open({
  flags = ALL_FLAGS,
  dropTypes = ['MRL_POWERSPOT', 'MRL_ROUTE'],
  isPlayer = true,
  raids = [0.2, 0.1],
}: Situation = {}) {
  const backend = startBackend()
  const { data, control } = backend
  data.activity.channels.find(({ id }) => id === 'morletta')!.dropTypes = dropTypes
  if (!isPlayer) data.gameProfiles.get('ada').gameProfiles = []
  const find = (kind: 'MRL_POWERSPOT' | 'MRL_ROUTE' | 'MRL_GYM') =>
    findObjectsWithin(data.mapObjects, AROUND, [kind], true).map(({ id }) => id)
  const isEmpty = !raids.length
  const spots = isEmpty ? [] : find('MRL_POWERSPOT').slice(0, 2)
  const routes = isEmpty ? [] : find('MRL_ROUTE').slice(0, 2)
  const maxBattle = { rating: 'PLINTH_BATTLE_LEVEL_3', bossName: 'Fennip' }
  spots.forEach((id, index) => {
    const spot = { name: `Spot ${index + 1}`, location: goNorth(0.4 - index / 10), maxBattle }
    control.changeMapObject(id, { mrlPowerspot: spot })
  })
  routes.forEach((id, index) => {
    const startPoi = { location: goNorth(0.4 - index / 10) }
    control.changeMapObject(id, { mrlRoute: { name: `Route ${index + 1}`, startPoi } })
  })
  find('MRL_GYM').forEach((id, index) => {
    const raid = index < raids.length && {
      bossName: 'Fennoc',
      rating: 5,
      endTime: new Date(Date.now() + (index === 1 ? 20 : 60) * TimeMs.MINUTE).toISOString(),
    }
    const gym = raid && { name: `Gym ${index + 1}`, isEventGym: false, location: goNorth(raids[index]!) }
    control.changeMapObject(id, { isHidden: false, mrlGym: { ...gym, raid: raid || null } })
  })

  // The backend places a raid beside people who have no gym there. This gym prevents that.
  const beside = { ...data.mapObjects.known.get(find('MRL_GYM').at(-1)!)!, id: 'beside' }
  data.mapObjects.placed.set(beside.id, { ...beside, place: { lat: HERE.latitude, lng: HERE.longitude } })

  let position: DevicePosition = { timestamp: 1, coords: HERE }
  const said: unknown[][] = []
  const tracked: unknown[][] = []
  const track = async (...action: unknown[]) => void tracked.push(action)
  const opened: (string | null)[] = []
  const teamUp = {
    showTeamUp: () => opened.push(null),
    showTeamUpWithIntentToHostRaid: (id: string) => opened.push(id),
  }
  const draw = (lastLoadedAt: number) => (
    <MemoryRouter initialEntries={['/activity-center']} useTransitions={false}>
      <FeatureFlagContext value={{ hasFeatureFlag: (flag) => flags.includes(flag) }}>
        <AnalyticsContext value={{ trackClientAction: track, trackClientTeamUpAction: track } as never}>
          <ToastContext value={{ showFeedbackToast: (...toast: unknown[]) => said.push(toast) } as never}>
            <CurrentLocationContext
              value={{
                getKnownPosition: () => position,
                getCurrentPosition: async () => position,
                watchPosition: () => () => {},
                subscribe: () => () => {},
              }}
            >
              <TeamUpContext value={teamUp as never}>
                <LastLoadedContext value={lastLoadedAt}>
                  <QueryView<MorlettaSectionsTest_Query>
                    query={graphql`
                      query MorlettaSectionsTest_Query($ids: [ID!]!) {
                        me {
                          ...MorlettaSections_me
                        }
                        mapObjectsById(ids: $ids) {
                          ...MorlettaSections_mapObjects
                        }
                        realityChannelById(id: "morletta") {
                          ...MorlettaSections_realityChannel
                        }
                      }
                    `}
                    variables={{ ids: [...spots, ...routes] }}
                  >
                    {({ me, mapObjectsById, realityChannelById }) => (
                      <MorlettaSections
                        me={me!}
                        mapObjects={mapObjectsById}
                        realityChannel={realityChannelById!}
                      >
                        Below
                      </MorlettaSections>
                    )}
                  </QueryView>
                </LastLoadedContext>
              </TeamUpContext>
            </CurrentLocationContext>
          </ToastContext>
        </AnalyticsContext>
      </FeatureFlagContext>
      <Address />
    </MemoryRouter>
  )
  const { rerender, user } = renderWithBackend(draw(1), backend)
  await screen.findByText('Below')
  return {
    control,
    spots,
    routes,
    said,
    tracked,
    opened,
    tap: async (name: string | RegExp) => user.click(await screen.findByRole('button', { name })),
    refreshAt(coords: DevicePosition['coords']) {
      position = { timestamp: 2, coords }
      rerender(draw(2))
    },
  }
}

const readTitles = () => screen.queryAllByRole('heading').map(({ textContent }) => textContent)
const readRow = (name: string) =>
  within(screen.getByRole('list', { name }))
    .getAllByText(/^(Spot|Route|Gym) \d$/)
    .map(({ textContent }) => textContent)

it('shows the nearest first, and leads from each to the map', async () => {
  const { spots, routes, tap, tracked } = await open()
  expect(readTitles()).toEqual(['Max Battles', 'Nearby Routes', 'Host a Raid'])
  expect(readRow('Max Battles')).toEqual(['Spot 2', 'Spot 1'])
  expect(readRow('Nearby Routes')).toEqual(['Route 2', 'Route 1'])
  for (const [name, id] of [
    ['Spot 1', spots[0]],
    ['Route 1', routes[0]],
  ] as const) {
    await tap(name)
    expect(getAddress()).toContain(`mapObjId=${id}&action=selectMapObject`)
    expect(getAddress()).toMatch(/^\/activity-center\/morletta\/map\?lat=51.48\d*&lng=0.001&/)
  }
  expect(tracked).toEqual([])
  await tap('View all')
  expect(getAddress()).toBe('/map?action=showRoutes')
  expect(tracked).toEqual([['ViewMrlRoutes', { source: 'activity_center_view_all' }]])
})

it('tells people who don’t play Morletta to get it, whatever they tap', async () => {
  const { tap, said, opened } = await open({ isPlayer: false })
  for (const name of ['Spot 1', 'Route 1', 'View all', 'Team Up', /Gym 1/]) await tap(name)
  await waitFor(() => expect(said).toHaveLength(5))
  expect(said.map(([text, , , isThrottled]) => [text, isThrottled])).toEqual([
    ...Array(3).fill([GET_GAME, false]),
    ...Array(2).fill([GET_GAME, true]),
  ])
  expect(getAddress()).toBe('/activity-center')
  expect(opened).toEqual([])
})

it.each<[Situation, titles: string[]]>([
  [{ flags: [FeatureFlag.MRL_EXPERIMENT_ONE] }, ['Nearby Routes']],
  [{ flags: [FeatureFlag.THV_MEETUPS], dropTypes: ['MRL_POWERSPOT'] }, ['Max Battles']],
  [{ dropTypes: [] }, ['Host a Raid']],
])('with %j, it shows %j', async (situation, titles) => {
  await open(situation)
  expect(readTitles()).toEqual(titles)
})

it('says that nothing is nearby, but still leads to team-up', async () => {
  const { tap, opened } = await open({ raids: [] })
  expect(screen.getByText('There are no Max Battles nearby.')).toBeTruthy()
  expect(screen.getByText('There are no routes nearby.')).toBeTruthy()
  await tap('Team Up')
  expect(opened).toEqual([null])
  expect(entryPointTracker.getLatestTeamUpEntryPoint()).toBe('activity_center')
  expect(screen.queryByRole('list')).toBeNull()
})

it('offers the four nearest raids until it is too late for them, even while others load', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true })
  const { control, refreshAt } = await open({ raids: [0.3, 0.1, 0.9, 0.2, 0.5, 0.7, 1.2] })
  await screen.findByRole('list', { name: 'Host a Raid' })
  expect(readRow('Host a Raid')).toEqual(['Gym 2', 'Gym 4', 'Gym 1', 'Gym 5'])

  const release = control.hold('useHostableRaids_Query')
  refreshAt(goNorth(0.03))
  await waitFor(() => expect(control.getReceived('useHostableRaids_Query')).toHaveLength(2))
  expect(readRow('Host a Raid')).toEqual(['Gym 2', 'Gym 4', 'Gym 1', 'Gym 5'])
  release()
  await act(() => vi.advanceTimersByTimeAsync(16 * TimeMs.MINUTE))
  expect(readRow('Host a Raid')).toEqual(['Gym 4', 'Gym 1', 'Gym 5', 'Gym 6'])
})

it('opens team-up for a raid, or says that something went wrong when it can’t find out whether the person may', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { control, tap, tracked, opened, said } = await open({ raids: [0.1] })
  control.answer(ELIGIBILITY, { status: 500 })
  await tap(/Gym 1/)
  const failure = expect.objectContaining({ message: `${ELIGIBILITY} brought no data` })
  await waitFor(() => expect(console.error).toHaveBeenCalledWith(failure))
  expect([tracked, opened]).toEqual([[], []])
  expect(said).toEqual([[SORRY, 'none', false, true]])

  await tap(/Gym 1/)
  await waitFor(() => expect(opened).toEqual([expect.stringMatching(/^mrl-gym/)]))
  expect(tracked).toEqual([['TeamUpV2StartFunnel']])
  expect(entryPointTracker.getLatestTeamUpEntryPoint()).toBe('activity_center_host')
})

it('tells people why they may not host a raid', async () => {
  const { control, tap, tracked, opened, said } = await open({ raids: [0.1] })
  const me = {
    id: 'ada',
    mrlRaidEligibility: { local: 'DAILY_LIMIT', remote: 'DAILY_LIMIT' },
    friendCount: { crossGameFriendCount: 1, maxFriends: 9 },
  }
  control.answer(ELIGIBILITY, { body: { data: { me } } })
  await tap(/Gym 1/)
  await waitFor(() =>
    expect(said).toEqual([['You’ve reached your raid limit for today', 'none', false, true]]),
  )
  expect([tracked.map(([type]) => type), opened]).toEqual([['TeamUpV2NotEligibleClick'], []])
})
