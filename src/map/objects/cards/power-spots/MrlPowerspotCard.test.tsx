import { act, screen, waitFor, within } from '@testing-library/react'
import { useRelayEnvironment } from 'react-relay'
import { MemoryRouter } from 'react-router'
import type { Environment } from 'relay-runtime'
import { afterEach, beforeAll, expect, it, vi } from 'vitest'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { FeatureFlagContext } from '@/core/flags/FeatureFlagContext'
import { TimeMs } from '@/core/time/TimeMs'
import { loadAnnouncedMeetups } from '@/meetups/card/lazyCards'
import { DeleteEventMutation } from '@/meetups/edit/DeleteEventMutation'
import { findClub } from '../../../../../backend/clubs/findClub'
import { findObjectsWithin } from '../../../../../backend/map/objects/findObjects'
import { createMeetup } from '../../../../../backend/meetups/Meetup'
import { renderWithBackend } from '../../../../../testing/renderWithBackend'
import { startBackend } from '../../../../../testing/startBackend'
import { MapObjectPreviewCardQR } from '../frame/MapObjectPreviewCardQR'

const TOWN = { sw: { lat: 51.45, lng: -0.05 }, ne: { lat: 51.5, lng: 0.05 } }
const GIGANTIC = 'PLINTH_DOUGH_BATTLE_LEVEL_1'

beforeAll(() => Promise.all([import('./MeetupsPane'), loadAnnouncedMeetups()]))
afterEach(() => void vi.useRealTimers())

let environment: Environment

const Card = ({ mapObjectId, flags }: { mapObjectId: string; flags: FeatureFlag[] }) => {
  environment = useRelayEnvironment()
  return (
    <MemoryRouter>
      <FeatureFlagContext value={{ hasFeatureFlag: (flag) => flags.includes(flag) }}>
        <MapObjectPreviewCardQR mapObjectId={mapObjectId} />
      </FeatureFlagContext>
    </MemoryRouter>
  )
}

/** A backend with a power spot that has a battle of this rating. */
function startWithBattle(rating: string) {
  const backend = startBackend()
  const [spot] = findObjectsWithin(backend.data.mapObjects, TOWN, ['MRL_POWERSPOT'], true)
  const maxBattle = { rating, bossName: 'Fennip', openTime: new Date().toISOString() }
  backend.control.changeMapObject(spot!.id, { mrlPowerspot: { maxBattle, overrideMaxBattle: null } })
  return { backend, id: spot!.id, name: (spot!.mrlPowerspot as { name: string }).name }
}

it.each<[rating: string, flags: FeatureFlag[], buttons: number]>([
  [GIGANTIC, [FeatureFlag.THV_MEETUPS], 1],
  [GIGANTIC, [], 0],
  ['PLINTH_BATTLE_LEVEL_6', [FeatureFlag.THV_MEETUPS], 0],
])('at a battle of %s with the flags %j, there are %i meetup buttons', async (rating, flags, buttons) => {
  const { backend, id, name } = startWithBattle(rating)
  renderWithBackend(<Card mapObjectId={id} flags={flags} />, backend)
  await screen.findByText(name)
  // Gives the lazy-loaded button time to appear.
  await import('@/meetups/create/CreateEvent')
  await new Promise((resolve) => setTimeout(resolve, 50))
  expect(screen.queryAllByRole('button', { name: 'Create Meetup' })).toHaveLength(buttons)
})

it('keeps somebody’s draft when the battle ends', async () => {
  const { backend, id } = startWithBattle(GIGANTIC)
  const { user } = renderWithBackend(<Card mapObjectId={id} flags={[FeatureFlag.THV_MEETUPS]} />, backend)
  await user.click(await screen.findByRole('button', { name: 'Create Meetup' }))
  const draft = await screen.findByRole('dialog')
  act(() =>
    environment.commitUpdate((store) => {
      const [spot] = store.getRoot().getLinkedRecords('mapObjectsById', { ids: [id] })!
      spot!.getLinkedRecord('mrlPowerspot')!.setValue(null, 'maxBattle')
    }),
  )
  expect(screen.queryByRole('button', { name: 'Create Meetup', hidden: true })).toBeNull()
  expect(draft.isConnected).toBe(true)
})

it('says so when a battle that somebody is waiting for opens', async () => {
  const now = new Date(2030, 0, 1, 9, 59, 59)
  vi.useFakeTimers({ now, shouldAdvanceTime: true })
  const { backend, id } = startWithBattle('PLINTH_BATTLE_LEVEL_3')
  backend.control.changeMapObject(id, {
    mrlPowerspot: { battleOpenHour: 10 * 60, battleClosedHour: 18 * 60 },
  })
  renderWithBackend(<Card mapObjectId={id} flags={[]} />, backend)
  await screen.findByText('Battles 10:00 AM – 6:00 PM')
  await screen.findByText('Open now, 10:00 AM – 6:00 PM', {}, { timeout: 4000 })
})

it('lists what is planned there, the next meetup first, and counts again afterwards', async () => {
  const { backend, id } = startWithBattle(GIGANTIC)
  const { known } = backend.data.meetups
  const plan = (name: string, hours: number, clubId?: string) => {
    const startsAt = Date.now() + hours * TimeMs.HOUR
    known.set(name, createMeetup({ id: name, name, startsAt, endsAt: null, dropId: id, clubId }))
  }
  plan('Late', 3)
  plan('Early', 1, 'riverside')
  plan('Closed', 2, 'night-owls')
  findClub(backend.data, 'night-owls')!.memberIds = []
  const { user } = renderWithBackend(<Card mapObjectId={id} flags={[FeatureFlag.THV_MEETUPS]} />, backend)
  await user.click(await screen.findByRole('button', { name: '3 Meetups' }))
  const pane = within(await screen.findByRole('dialog', { name: 'Max Meetups' }))
  await pane.findByRole('button', { name: 'Early' })
  const rows = pane.getAllByRole('listitem').map(({ textContent }) => textContent)
  expect(rows).toEqual([expect.stringContaining('Early'), expect.stringContaining('Late')])

  known.delete('Late')
  await user.click(pane.getByRole('button', { name: 'Back' }))
  await waitFor(() => expect(screen.getByRole('button', { name: '2 Meetups' })).toBeTruthy())
})

it('a meetup that its host deletes disappears from the list, even if the next list comes late', async () => {
  const { backend, id } = startWithBattle(GIGANTIC)
  for (const name of ['Early', 'Late']) {
    const startsAt = Date.now() + TimeMs.HOUR
    const meetup = createMeetup({ id: name, name, startsAt, endsAt: null, dropId: id, creatorId: 'ada' })
    backend.data.meetups.known.set(name, meetup)
  }
  const { user } = renderWithBackend(<Card mapObjectId={id} flags={[FeatureFlag.THV_MEETUPS]} />, backend)
  await user.click(await screen.findByRole('button', { name: '2 Meetups' }))
  await screen.findByRole('button', { name: 'Early' })
  backend.control.hold('MeetupsForDropListQuery')
  await DeleteEventMutation.commit(environment, { clubId: '', eventId: 'Early' })
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Early' })).toBeNull())
  expect(screen.getByRole('button', { name: 'Late' })).toBeTruthy()
})
