import { screen, waitFor } from '@testing-library/react'
import { graphql } from 'react-relay'
import { MemoryRouter } from 'react-router'
import { expect, it, vi } from 'vitest'
import type { NearbyGroupsSectionTest_Query } from '@/__generated__/NearbyGroupsSectionTest_Query.graphql'
import '@/clubs/card/ClubPreviewCard'
import '@/clubs/report/ReportClubDrawer'
import { type ClientSettings, ClientSettingsContext } from '@/core/flags/ClientSettingsContext'
import { QueryView } from '@/core/graphql/QueryView'
import { CurrentLocationContext } from '@/location/position/CurrentLocationContext'
import { createClub } from '../../../backend/clubs/Club'
import { Address, getAddress } from '../../../testing/Address'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { simulateViewport } from '../../../testing/simulateViewport'
import { startBackend } from '../../../testing/startBackend'
import { NearbyGroupsSection } from './NearbyGroupsSection'
import './NoNearbyGroups'

const bringIntoView = simulateViewport()

const position = { timestamp: 0, coords: { latitude: 51.5, longitude: -0.1 } }
const location = {
  getKnownPosition: () => position,
  getCurrentPosition: async () => position,
  watchPosition: () => () => {},
  subscribe: () => () => {},
}
const settings = {
  getSetting: () => undefined,
  getMapPageSetting: () => 5000,
} as unknown as ClientSettings

/** Opens the section with these groups, in the order of the backend's answer. `km` is how far north each one is. */
function open(groups: [name: string, km?: number][], officialId = '') {
  const backend = startBackend()
  for (const [name, km] of groups) {
    const place = km === undefined ? undefined : { lat: 51.5 + km / 111.2, lng: -0.1 }
    const club = createClub(name, 20, { memberIds: [], creatorId: null, place })
    backend.data.clubs.push(club)
    const object = {
      id: name,
      mapObjectType: 'CLUB',
      isHidden: false,
      place: { lat: 51.5, lng: -0.1 },
      club,
    } as const
    backend.data.mapObjects.placed.set(name, object)
  }
  return renderWithBackend(
    <MemoryRouter>
      <ClientSettingsContext value={settings}>
        <CurrentLocationContext value={location}>
          <QueryView<NearbyGroupsSectionTest_Query>
            query={graphql`
              query NearbyGroupsSectionTest_Query($ids: [ID!]!, $officialId: ID!) {
                mapObjectsById(ids: $ids) {
                  ...NearbyGroupsSection_mapObjects
                }
                club(id: $officialId) {
                  ...NearbyGroupsSection_officialClub
                }
              }
            `}
            variables={{ ids: groups.map(([name]) => name), officialId }}
          >
            {({ mapObjectsById, club }) => (
              <NearbyGroupsSection mapObjects={mapObjectsById} officialClub={club ?? null} />
            )}
          </QueryView>
        </CurrentLocationContext>
      </ClientSettingsContext>
      <Address />
    </MemoryRouter>,
    backend,
  )
}

const findNames = async (first: string) => {
  await screen.findByRole('button', { name: first })
  return Array.from(document.querySelectorAll('[data-test-name]'), (card) =>
    card.getAttribute('data-test-name'),
  )
}

it.each([
  ['', ['Near', 'Inside', 'Nowhere']],
  ['friends-of-morletta', ['Friends of Morletta', 'Near', 'Inside']],
])('shows the nearest groups, after the official one if there is one (%s)', async (officialId, names) => {
  open([['Nowhere'], ['Outside', 5.1], ['Inside', 4.9], ['Near', 0.4]], officialId)
  expect(await findNames(names[0]!)).toEqual(names)
})

it('loads the members of what is in view, and leaves out the one group that is gone', async () => {
  const { backend, user } = open([
    ['Early Birds', 0.5],
    ['Night Hawks', 1],
  ])
  await findNames('Early Birds')
  expect(screen.queryByText('20 members', { exact: false })).toBeNull()
  expect(backend.control.getReceived('ClubCardLazyLoader_Query')).toEqual([])

  await user.click(screen.getAllByRole('button', { name: 'More options' })[1]!)
  vi.spyOn(console, 'error').mockReturnValue()
  backend.control.answer('ClubCardLazyLoader_Query', { errors: [{ message: 'row not found' }] })
  await bringIntoView()
  expect(await screen.findByText('1 km • 20 members • Morletta')).toBeTruthy()
  await waitFor(() => expect(screen.queryByText('Early Birds')).toBeNull())
  // The dialog that was opened before the members had loaded is still there.
  expect(screen.getByRole('dialog', { name: 'Night Hawks' })).toBeTruthy()
})

it('offers to create a group where there is none', async () => {
  const { user } = open([])
  await user.click(await screen.findByRole('button', { name: 'Create Group' }))
  expect(getAddress()).toBe('/clubs?action=showCreateClub')
})
