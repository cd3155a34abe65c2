import { act, screen, waitFor } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { expect, it, vi } from 'vitest'
import { announceNetworkRecovery } from '@/core/http/networkRecoveries'
import { RouteMatchedPage } from '@/core/navigation/page/RouteMatchedPage'
import { ActivityCenterRoutes } from '@/core/navigation/routes/routePatterns'
import { type Router, useRouter } from '@/core/navigation/useRouter'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { RealityChannelRouteSync } from './RealityChannelRouteSync'
import { useSelectedRealityChannel } from './SelectedRealityChannelContext'
import { SelectedRealityChannelProvider } from './SelectedRealityChannelProvider'
import { SelectedRealityChannelStore } from './SelectedRealityChannelStore'

const GRIMHOLLOW = { id: 'grimhollow', name: 'Grimhollow', metadata: { game: 'GRIMH' } }
const WALKERS = { id: 'walkers', name: 'Walks', metadata: { game: '' } }

let router: Router
let selection: ReturnType<typeof useSelectedRealityChannel>

function Selection() {
  router = useRouter()
  selection = useSelectedRealityChannel()
  return <p>{selection.isDeterminingRealityChannel ? 'Looking' : selection.selectedRealityChannelId}</p>
}

const open = (path = '/activity-center', backend = startBackend()) =>
  renderWithBackend(
    <MemoryRouter initialEntries={[path]}>
      <SelectedRealityChannelProvider>
        <Selection />
        <RouteMatchedPage paths={Object.values(ActivityCenterRoutes)}>
          <RealityChannelRouteSync possibleRealityChannels={[GRIMHOLLOW, WALKERS]} />
        </RouteMatchedPage>
      </SelectedRealityChannelProvider>
    </MemoryRouter>,
    backend,
  )

it('starts with the first channel that is available everywhere, and later with the last selected one', async () => {
  const { unmount } = open()
  expect(screen.getByText('Looking')).toBeTruthy()
  await screen.findByText('morletta')

  act(() => selection.changeSelectedRealityChannel(WALKERS))
  expect(SelectedRealityChannelStore.read()).toEqual(WALKERS)
  unmount()
  open()
  expect(screen.getByText('walkers')).toBeTruthy()
  // The backend's newer name replaces the stored one.
  await waitFor(() => expect(selection.selectedRealityChannelMetadata?.name).toBe('Walks & Places'))
})

it.each([
  { id: 'walkers', name: { en: 'Walks' } },
  { id: 'walkers', name: 'Walks', iconURL: 5 },
])('finds a default channel when the stored one is invalid: %o', async (channel) => {
  SelectedRealityChannelStore.write(channel as never)
  open()
  expect(await screen.findByText('morletta')).toBeTruthy()
})

it('replaces a channel that no longer exists, unless the person has selected another in the meantime', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  SelectedRealityChannelStore.write({ id: 'gone', name: 'Gone' })
  const { unmount } = open()
  await screen.findByText('morletta')
  unmount()

  SelectedRealityChannelStore.write({ id: 'gone', name: 'Gone' })
  const backend = startBackend()
  open('/activity-center', backend)
  act(() => selection.changeSelectedRealityChannel(WALKERS))
  await waitFor(() =>
    expect(backend.control.received.map(({ name }) => name)).toContain(
      'fetchGloballyAvailableRealityChannels_Query',
    ),
  )
  await act(async () => {})
  expect(selection.selectedRealityChannelId).toBe('walkers')
})

it('keeps the channel when the request for it fails', async () => {
  const complain = vi.spyOn(console, 'error').mockImplementation(() => {})
  SelectedRealityChannelStore.write(WALKERS)
  const backend = startBackend()
  backend.control.answer('SelectedRealityChannelProvider_rcById_Query', { status: 503 })
  open('/activity-center', backend)
  await waitFor(() => expect(complain).toHaveBeenCalled())
  await act(async () => {})
  expect(selection.selectedRealityChannelId).toBe('walkers')
  expect(backend.control.getReceived('fetchGloballyAvailableRealityChannels_Query')).toEqual([])
})

it('finds a default channel once the backend answers again', async () => {
  const complain = vi.spyOn(console, 'error').mockImplementation(() => {})
  SelectedRealityChannelStore.write(null as never)
  const backend = startBackend()
  backend.control.answer('fetchGloballyAvailableRealityChannels_Query', { status: 503 })
  open('/activity-center', backend)
  await waitFor(() => expect(complain).toHaveBeenCalled())
  act(announceNetworkRecovery)
  expect(await screen.findByText('morletta')).toBeTruthy()
})

it('keeps the address and the selection in step while the page is in front', async () => {
  SelectedRealityChannelStore.write(WALKERS)
  open('/activity-center/grimhollow/map?z=10')
  await screen.findByText('grimhollow')

  act(() => selection.changeSelectedRealityChannel(WALKERS))
  expect(router.location).toMatchObject({ pathname: '/activity-center/walkers/map', search: '?z=10' })

  act(() => router.navigate('/activity-center/nobody-knows-it'))
  expect(selection.selectedRealityChannelId).toBe('walkers')

  act(() => router.navigate('/user'))
  act(() => selection.changeSelectedRealityChannel(GRIMHOLLOW))
  expect(router.location.pathname).toBe('/user')
})
