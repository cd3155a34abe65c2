import { act, render } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { expect, it } from 'vitest'
import { GraphQLEnvironmentProvider, useRenewEnvironment } from '../../graphql/GraphQLEnvironmentProvider'
import { GO_BACK_ON_CLOSE } from '../GO_BACK_ON_CLOSE'
import { type Navigate, useNavigate } from '../useNavigate'
import { useEntryPointPathname } from './EntryPointPathnameContext'
import { EntryPointPathnameProvider } from './EntryPointPathnameProvider'
import { type RouteHistory, useRouteHistory } from './RouteHistoryContext'
import { RouteHistoryProvider } from './RouteHistoryProvider'

let history: RouteHistory
let navigate: Navigate
let entryPoint: string
let endSession: () => void

const Page = () => {
  history = useRouteHistory()
  navigate = useNavigate()
  entryPoint = useEntryPointPathname()
  endSession = useRenewEnvironment()
  return null
}

const start = (path: string) =>
  render(
    <MemoryRouter initialEntries={[path]}>
      <RouteHistoryProvider>
        <EntryPointPathnameProvider>
          <Page />
        </EntryPointPathnameProvider>
      </RouteHistoryProvider>
    </MemoryRouter>,
    { wrapper: GraphQLEnvironmentProvider },
  )

const go = (path: string) => act(() => navigate(path))

it('remembers the routes that a person has left, but not the actions in their addresses', () => {
  start('/clubs')
  const atStart = history
  go('/clubs?clubId=5&action=showCreateClub&actionData=e30%3D')
  expect(history, 'another query is the same route').toBe(atStart)
  go('/messages/channel/7')
  go('/map?z=3')
  expect(history.getRouteHistory()).toEqual([
    { pathname: '/messages/channel/7', search: '' },
    { pathname: '/clubs', search: 'clubId=5' },
  ])
  expect(history.getRouteHistoryStartingWith('/clubs')).toEqual([{ pathname: '/clubs', search: 'clubId=5' }])
  expect(entryPoint).toBe('/clubs')
})

it('forgets a page that was closed by a step back', () => {
  start('/messages')
  go('/clubs')
  act(() => navigate('/messages/channel/7', { state: GO_BACK_ON_CLOSE }))
  act(() => navigate(-1))
  expect(history.getRouteHistory()).toEqual([{ pathname: '/messages', search: '' }])
  act(() => navigate(-1))
  expect(history.getRouteHistory()[0], 'a tab is left, not closed').toEqual({
    pathname: '/clubs',
    search: '',
  })
})

it('forgets all but the last 50 routes', () => {
  start('/0')
  for (let page = 1; page <= 51; page++) go(`/${page}`)
  const paths = history.getRouteHistory().map(({ pathname }) => pathname)
  expect([paths.length, paths[0], paths.at(-1)]).toEqual([50, '/50', '/1'])
})

it('forgets the routes of a person whose session has ended', () => {
  start('/clubs')
  go('/messages')
  act(() => endSession())
  expect(history.getRouteHistory()).toEqual([])
  go('/map')
  expect(history.getRouteHistory()).toEqual([{ pathname: '/messages', search: '' }])
})
