import { act, screen, waitFor } from '@testing-library/react'
import { graphql } from 'react-relay'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import type { MrlGymInfoCardTest_Query } from '@/__generated__/MrlGymInfoCardTest_Query.graphql'
import { PoiChatContext } from '@/chat/places/PoiChatContext'
import { QueryView } from '@/core/graphql/QueryView'
import { formatDateTime } from '@/core/time/formatDateTime'
import { deviceClock, hearBackendTime } from '@/core/time/hearBackendTime'
import { TimeMs } from '@/core/time/TimeMs'
import { BlockedUserContext } from '@/users/blocked/BlockedUserContext'
import { findObjectsWithin } from '../../../../../backend/map/objects/findObjects'
import { renderWithBackend } from '../../../../../testing/renderWithBackend'
import { startBackend } from '../../../../../testing/startBackend'
import { MapInstanceContext, useMapInstance } from '../../../engine/MapInstanceContext'
import type { MapAdapter } from '../../../engine/providers/MapAdapter'
import { SelectedMarker } from '../../../page/channel/SelectedMarker'
import { MapObjectPreviewCardQR } from '../frame/MapObjectPreviewCardQR'
import { MrlGymInfoCard } from './MrlGymInfoCard'

const NOON = new Date(2030, 0, 1, 12).getTime()
const at = (minutes: number) => new Date(NOON + minutes * TimeMs.MINUTE).toISOString()
const clock = (minutes: number) => formatDateTime(at(minutes), 'time')

beforeEach(() => void vi.useFakeTimers({ shouldAdvanceTime: true, now: NOON }))
afterEach(() => {
  vi.useRealTimers()
  deviceClock.aheadMs = 0
  document.body.replaceChildren()
})

const raid = (startTime: number, hatchTime: number, endTime: number, bossName = 'Fennoc') => ({
  rating: 3,
  startTime: at(startTime),
  hatchTime: at(hatchTime),
  endTime: at(endTime),
  bossName,
  bossImageUrl: bossName && '/boss.svg',
  eggImageUrl: '/egg.svg',
})

/** Puts a gym of the town into a state. */
function arrangeGym(state: object) {
  const backend = startBackend()
  const town = { sw: { lat: 51.45, lng: -0.05 }, ne: { lat: 51.5, lng: 0.05 } }
  const { id } = findObjectsWithin(backend.data.mapObjects, town, ['MRL_GYM'], true)[0]!
  const change = (mrlGym: object) => backend.control.changeMapObject(id, { mrlGym })
  change({ name: 'Old Pump', beacons: [], chat: null, raid: null, ...state })
  return { backend, id, change }
}

it.each([
  ['no raid', null, []],
  ['a raid that has yet to start', raid(5, 20, 65, ''), []],
  ['an egg', raid(-5, 10, 55, ''), [`Raid starts at ${clock(10)}`]],
  ['an egg that hatches tomorrow', raid(-5, 725, 770, ''), [`Raid starts tomorrow at ${clock(725)}`]],
  ['a boss', raid(-30, -15, 30), [`Fennoc until ${clock(30)}`]],
  ['a boss that is not known yet', raid(-30, -15, 30, ''), [`Raid until ${clock(30)}`]],
  ['a raid that is over', raid(-90, -75, -30), []],
])('shows the right lines for %s', async (_, state, lines) => {
  const { backend, id } = arrangeGym({ raid: state })
  renderWithBackend(<MapObjectPreviewCardQR mapObjectId={id} />, backend)
  await screen.findByText('Old Pump')
  expect(screen.queryAllByText(/until|starts/).map(({ textContent }) => textContent)).toEqual(lines)
})

it.each([
  ['', 0],
  [', even on a phone whose clock is an hour fast', 60],
])(
  'says how many flares are burning and since when, and how many people chat there, without the blocked ones%s',
  async (_, aheadBy) => {
    vi.setSystemTime(at(aheadBy))
    hearBackendTime(new Date(NOON).toUTCString())
    const blocked = {
      isUserBlocked: (id: string) => id === 'farid',
      hasUserBlockedMe: (id: string) => id === 'ivo',
    }
    const memberIds = ['bruno', 'farid', 'ivo', 'greta']
    const { backend, id, change } = arrangeGym({})
    const light = (minutesAgo: number) => ({
      id: `flare-${minutesAgo}`,
      dropId: id,
      createdAt: at(-minutesAgo),
      expiresAt: at(25 - minutesAgo),
      user: { id: 'bruno' },
    })
    change({ beacons: [3, 20, 12].map(light), chat: { id: 'chat', memberIds } })
    renderWithBackend(
      <BlockedUserContext value={blocked}>
        <MapObjectPreviewCardQR mapObjectId={id} />
      </BlockedUserContext>,
      backend,
    )
    const findLine = async () => (await screen.findByText(/Flare/)).parentElement!.textContent
    expect(await findLine()).toBe('3 Flares • 20 min ago • 2 active')
    await act(() => vi.advanceTimersByTimeAsync(6 * TimeMs.MINUTE))
    expect(await findLine()).toBe('2 Flares • 18 min ago • 2 active')
  },
)

const MAP = {
  addMarker(_place: object, element: HTMLElement) {
    document.body.append(element)
    return element
  },
} as unknown as MapAdapter

const Page = ({ id, hasMarker }: { id: string; hasMarker: boolean }) => (
  <MapInstanceContext value={{ ...useMapInstance(), map: MAP }}>
    <MapObjectPreviewCardQR mapObjectId={id} />
    {hasMarker && <SelectedMarker mapObjectId={id} />}
  </MapInstanceContext>
)

it.each([true, false])(
  'shows the boss when the egg hatches, after a single request. Marker: %s',
  async (hasMarker) => {
    const { backend, id, change } = arrangeGym({ raid: raid(-5, 1 / 6, 45, '') })
    const { rerender } = renderWithBackend(<Page id={id} hasMarker={hasMarker} />, backend)
    await screen.findByText(/Raid starts/)
    change({ raid: raid(-5, 1 / 6, 45) })

    // A render right after the egg has hatched must not keep the request from being sent.
    await act(() => vi.advanceTimersByTimeAsync(11 * TimeMs.SECOND))
    rerender(<Page id={id} hasMarker={hasMarker} />)
    await act(() => vi.advanceTimersByTimeAsync(4 * TimeMs.SECOND))
    await screen.findByText(`Fennoc until ${clock(45)}`)
    if (hasMarker) await screen.findByRole('button', { name: 'Old Pump, Gym with a raid boss' })

    await act(() => vi.advanceTimersByTimeAsync(46 * TimeMs.MINUTE))
    await waitFor(() => expect(screen.queryByText(/until/)).toBeNull())
    expect(backend.control.getReceived('getMapObjectById_Query')).toHaveLength(1)
  },
)

it('in a list, a tap on the card selects the gym, but its chat button joins the chat at once', async () => {
  const { backend, id } = arrangeGym({ raid: null })
  const choose = vi.fn()
  const poiChat = {
    joinPoiChat: vi.fn(async () => true),
    viewPoiChat: vi.fn(),
    hidePoiChat: vi.fn(),
    leavePoiChat: vi.fn(),
  }
  const { user } = renderWithBackend(
    <PoiChatContext value={poiChat}>
      <QueryView<MrlGymInfoCardTest_Query>
        query={graphql`
          query MrlGymInfoCardTest_Query($ids: [ID!]!) {
            me {
              ...MrlGymInfoCard_me
            }
            mapObjectsById(ids: $ids) {
              ...MrlGymInfoCard_mapObject
            }
          }
        `}
        variables={{ ids: [id] }}
      >
        {({ mapObjectsById: [gym], me }) => <MrlGymInfoCard mapObject={gym!} me={me!} onCardClick={choose} />}
      </QueryView>
    </PoiChatContext>,
    backend,
  )
  await user.click(await screen.findByRole('button', { name: 'Old Pump' }))
  await user.click(screen.getByRole('button', { name: 'Chat' }))
  expect(choose).toHaveBeenCalledTimes(1)
  expect(poiChat.viewPoiChat).toHaveBeenCalledWith(id)
})
