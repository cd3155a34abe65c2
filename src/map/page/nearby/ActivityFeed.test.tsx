import { screen, waitFor } from '@testing-library/react'
import { graphql } from 'react-relay'
import { MemoryRouter } from 'react-router'
import { expect, it, vi } from 'vitest'
import type { ActivityFeedTest_Query } from '@/__generated__/ActivityFeedTest_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { Address, getAddress } from '../../../../testing/Address'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { startBackend } from '../../../../testing/startBackend'
import ActivityFeed from './ActivityFeed'

const nothing = () => {}

function open(backend = startBackend()) {
  const updateSelectedClubId = vi.fn()
  const page = renderWithBackend(
    <MemoryRouter initialEntries={['/map?z=15']}>
      <QueryView<ActivityFeedTest_Query>
        query={graphql`
          query ActivityFeedTest_Query {
            me {
              ...ActivityFeed_me
            }
          }
        `}
        variables={{}}
      >
        {({ me }) => (
          <ActivityFeed
            isOpen
            onClose={nothing}
            tab="posts"
            onTabChange={nothing}
            mapObjects={[]}
            me={me!}
            isDataLoading={false}
            hasFailed={false}
            isRoutesEnabled={false}
            selectMapObject={nothing}
            clubId="harbour-hunters"
            updateSelectedClubId={updateSelectedClubId}
          />
        )}
      </QueryView>
      <Address />
    </MemoryRouter>,
    backend,
  )
  return { ...page, updateSelectedClubId }
}

it('on a group’s map, is named after the group, leads to it, and offers all posts', async () => {
  const { user, updateSelectedClubId } = open()
  const group = await screen.findByRole('button', { name: /^Harbour Hunters\s*\d+ members · Quillhaven/ })
  await user.click(screen.getByRole('button', { name: 'View all posts' }))
  expect(updateSelectedClubId).toHaveBeenCalledExactlyOnceWith(null, expect.any(Function))
  await user.click(group)
  expect(getAddress()).toBe('/clubs?clubId=harbour-hunters')
})

it('has its general title when the group could not be loaded', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const backend = startBackend()
  backend.control.answer('ActivityFeedClubHeaderQR_Query', { status: 500 })
  open(backend)
  await waitFor(() => expect(screen.getByRole('heading', { name: 'Nearby' })).toBeTruthy())
})
