import { act, render } from '@testing-library/react'
import { MemoryRouter, useLocation } from 'react-router'
import { beforeEach, expect, it, vi } from 'vitest'
import { GraphQLEnvironmentProvider, useRenewEnvironment } from '../../graphql/GraphQLEnvironmentProvider'
import { type Navigate, useNavigate } from '../useNavigate'
import { type ActionData, encodeActionData } from './actionData'
import { UrlActionListener } from './UrlActionListener'
import { UrlActionProvider } from './UrlActionProvider'

let navigate: Navigate
let address: string
let endSession: () => void

const onMapAction = vi.fn((name: string, _data: ActionData) => name === 'showRoutes')
const onClubAction = vi.fn((name: string, _data: ActionData) => name === 'showCreateClub')
beforeEach(() => {
  vi.clearAllMocks()
})

/** Two pages that stay mounted, of which one is in front. */
const App = () => {
  const { pathname, search } = useLocation()
  address = pathname + search
  navigate = useNavigate()
  endSession = useRenewEnvironment()
  return (
    <UrlActionProvider>
      <UrlActionListener isActive={pathname === '/map'} onNewAction={onMapAction} />
      <UrlActionListener isActive={pathname === '/clubs'} onNewAction={onClubAction} />
    </UrlActionProvider>
  )
}

const start = (path: string) =>
  render(
    <MemoryRouter initialEntries={[path]}>
      <App />
    </MemoryRouter>,
    { wrapper: GraphQLEnvironmentProvider },
  )

const go = (path: string) => act(() => navigate(path))

it('takes an action out of the address and gives it to the page in front, once', () => {
  start(`/map?lat=1&action=showRoutes&actionData=${encodeActionData({ game: 'MRL' })}`)
  expect(address).toBe('/map?lat=1')
  expect(onMapAction).toHaveBeenCalledExactlyOnceWith('showRoutes', { game: 'MRL' })

  go('/map?action=showRoutes&actionData=nonsense')
  expect(onMapAction).toHaveBeenCalledTimes(2)
  expect(onMapAction).toHaveBeenLastCalledWith('showRoutes', {})
  go('/clubs')
  go('/map')
  expect(onMapAction).toHaveBeenCalledTimes(2)
})

it('keeps an action until its page opens, or a newer action replaces it', () => {
  start('/clubs?action=showRoutes')
  expect(onClubAction).toHaveBeenCalledExactlyOnceWith('showRoutes', {})
  go('/')
  go('/?action=showCreateClub')
  go('/map')
  expect(onMapAction).toHaveBeenCalledExactlyOnceWith('showCreateClub', {})
  go('/clubs')
  expect(onClubAction).toHaveBeenLastCalledWith('showCreateClub', {})
  go('/map')
  expect(onMapAction).toHaveBeenCalledOnce()
})

it('replaces a waiting action even by one that comes with the page it was waiting for', () => {
  start('/?action=showRoutes')
  go('/map?action=showTeamUp')
  expect(onMapAction).toHaveBeenCalledExactlyOnceWith('showTeamUp', {})
})

it('does not perform one person’s action for the next', () => {
  start('/?action=showRoutes')
  act(() => endSession())
  go('/map')
  expect(onMapAction).not.toHaveBeenCalled()
})

it('does not repeat the action of a screen that keeps the address’s query', () => {
  onMapAction.mockImplementationOnce(() => {
    navigate(`/map${address.slice(address.indexOf('?'))}&z=3`)
    return true
  })
  start('/map?lat=1&action=showRoutes')
  expect(onMapAction).toHaveBeenCalledOnce()
  expect(address).toBe('/map?lat=1&z=3')
})

it('leaves an address alone if its action has no name', () => {
  start('/map?action=&actionData=e30%3D')
  expect(address).toBe('/map?action=&actionData=e30%3D')
  expect(onMapAction).not.toHaveBeenCalled()
})
