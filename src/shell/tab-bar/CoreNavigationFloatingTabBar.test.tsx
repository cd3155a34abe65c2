import { screen, waitFor } from '@testing-library/react'
import { graphql } from 'react-relay'
import { MemoryRouter } from 'react-router'
import { beforeEach, expect, it, vi } from 'vitest'
import type { CoreNavigationFloatingTabBarTest_Query } from '@/__generated__/CoreNavigationFloatingTabBarTest_Query.graphql'
import { UserInteractionHistoryProvider } from '@/accounts/interactions/UserInteractionHistoryProvider'
import { SelectedRealityChannelProvider } from '@/activity/channels/SelectedRealityChannelProvider'
import { SelectedRealityChannelStore } from '@/activity/channels/SelectedRealityChannelStore'
import { QueryView } from '@/core/graphql/QueryView'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { CoreNavigationFloatingTabBar } from './CoreNavigationFloatingTabBar'

const LIST = 'preloader_RealityChannelSelection_Query'

const Bar = () => (
  <QueryView<CoreNavigationFloatingTabBarTest_Query>
    query={graphql`
      query CoreNavigationFloatingTabBarTest_Query {
        ...CoreNavigationFloatingTabBar_query
        me {
          ...CoreNavigationFloatingTabBar_me
          ...UserInteractionHistoryProvider_me
        }
      }
    `}
    variables={{}}
  >
    {(query) =>
      query.me && (
        <UserInteractionHistoryProvider me={query.me}>
          <SelectedRealityChannelProvider>
            <CoreNavigationFloatingTabBar query={query} me={query.me} />
          </SelectedRealityChannelProvider>
        </UserInteractionHistoryProvider>
      )
    }
  </QueryView>
)

const open = (path: string, backend = startBackend()) =>
  renderWithBackend(
    <MemoryRouter initialEntries={[path]}>
      <Bar />
    </MemoryRouter>,
    backend,
  )

beforeEach(() => SelectedRealityChannelStore.write({ id: 'morletta', name: 'Morletta' }))

/** The test window has no layout, so the menu counts as hidden. */
const getRows = () => screen.queryAllByRole('listitem', { hidden: true })
const findChannel = () => screen.findByRole('button', { name: /Morletta/ })

it('says where the person is and what is unread', async () => {
  open('/clubs/7/feed')
  const links = await screen.findAllByRole('link')
  const names = ['Notifications Unread', 'Messages Unread', 'Groups', 'Ada Fernsby']
  for (const [place, name] of names.entries()) expect(screen.getByRole('link', { name })).toBe(links[place])
  expect(links.map((link) => link.getAttribute('aria-current'))).toEqual([null, null, 'page', null])
  expect(await screen.findByRole('button', { name: 'Go to list New' })).toBeTruthy()
})

it('lets people choose a channel, which is then no longer marked as new', async () => {
  const backend = startBackend()
  backend.data.activity.channels.reverse()
  const { user } = open('/activity-center', backend)
  await user.click(await findChannel())
  await waitFor(() => expect(getRows()).toHaveLength(5))
  const read = () => getRows().map((row) => row.textContent)
  expect(read()).toEqual(['Morletta', 'GrimhollowNew', 'Lumarch', 'Obrinth', 'Walks & PlacesNew'])

  await user.click(screen.getByText('Walks & Places'))
  const selected = await screen.findByRole('button', { name: /Walks & Places/ })
  expect(SelectedRealityChannelStore.read()?.id).toBe('walkers')
  await waitFor(() => expect(getRows()).toHaveLength(0))
  await user.click(selected)
  await user.click(screen.getByText('Morletta'))
  await waitFor(() => expect(getRows()).toHaveLength(0))
  await user.click(await findChannel())
  expect(read()).toEqual(['Morletta', 'GrimhollowNew', 'Lumarch', 'Obrinth', 'Walks & Places'])
  expect(backend.control.getReceived(LIST)).toHaveLength(1)
})

it('is there without the channels, and requests them again when they are wanted', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const backend = startBackend()
  backend.control.answer(LIST, { status: 500, times: 2 })
  const { user } = open('/activity-center', backend)
  await user.click(await findChannel())
  expect(screen.getAllByRole('link', { hidden: true })).toHaveLength(4)
  await user.click(await screen.findByText('Retry'))
  await waitFor(() => expect(getRows()).toHaveLength(5))
})
