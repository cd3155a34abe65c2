import { act } from '@testing-library/react'
import { memo, useEffect, useEffectEvent } from 'react'
import { expect, it, vi } from 'vitest'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { useRenewEnvironment } from '../graphql/GraphQLEnvironmentProvider'
import { IsLoggedInContext } from '../session/IsLoggedInContext'
import { TeamUpStore } from '../storage/TeamUpStore'
import { type Analytics, useAnalytics } from './AnalyticsContext'
import { AnalyticsProvider } from './AnalyticsProvider'
import { AnalyticsSurface } from './AnalyticsSurface'
import { entryPointTracker } from './entryPointTracker'

let analytics: Analytics
let endSession: () => void
const onRender = vi.fn()

const LandingPage = memo(() => {
  analytics = useAnalytics()
  endSession = useRenewEnvironment()
  onRender()
  return null
})

function SignedInApp() {
  const { trackClientAction } = useAnalytics()
  const start = useEffectEvent(() => trackClientAction('StartQuillmar'))
  useEffect(() => void start(), [])
  return null
}

const app = (isLoggedIn: boolean, view = 'landing') => (
  <IsLoggedInContext value={isLoggedIn}>
    <AnalyticsProvider contextArgs={{ view }}>
      <LandingPage />
      {isLoggedIn && <SignedInApp />}
    </AnalyticsProvider>
  </IsLoggedInContext>
)

it('reports what people did before they signed in right afterwards, in order', async () => {
  const { backend, rerender } = renderWithBackend(app(false))
  await analytics.trackClientAction('OpenSignIn')
  await analytics.trackClientAction('AcceptTOS', { view: 'dialog', seconds: 7 })
  expect(backend.data.analytics).toEqual([])

  rerender(app(true, 'map'))
  await vi.waitFor(() => expect(backend.data.analytics).toHaveLength(3))
  expect(backend.data.analytics).toMatchObject([
    { actionType: 'OpenSignIn', payload: { view: 'map' }, personId: 'ada' },
    { actionType: 'AcceptTOS', payload: { view: 'dialog', seconds: 7 } },
    { actionType: 'StartQuillmar', payload: { view: 'map' } },
  ])
})

it('does not track an action that comes after a logout for the next person', async () => {
  const { backend, rerender } = renderWithBackend(app(true))
  const { trackClientAction } = analytics
  act(() => {
    endSession()
    rerender(app(false))
  })
  await trackClientAction('CreateMeetup')
  await analytics.trackClientAction('OpenSignIn')
  rerender(app(true))
  await trackClientAction('CreateMeetup')
  const names = () => backend.data.analytics.map(({ actionType }) => actionType)
  await vi.waitFor(() => expect(names()).toEqual(['StartQuillmar', 'OpenSignIn', 'StartQuillmar']))
})

it('does not make forced and public actions wait for a sign-in', async () => {
  const { backend } = renderWithBackend(app(false))
  await analytics.trackClientAction('Logout', undefined, true)
  await analytics.trackPublicClientAction('OpenMeetup', { id: 5 })
  expect(backend.data.analytics).toEqual([
    { actionType: 'Logout', payload: { view: 'landing' }, personId: 'ada' },
    { actionType: 'OpenMeetup', payload: { view: 'landing', id: 5 }, personId: null },
  ])
})

it('says in team-up actions how the person got there', async () => {
  const { backend } = renderWithBackend(app(true))
  TeamUpStore.set('teamUpFunnelId', 'funnel')
  await analytics.trackClientTeamUpAction('Start')
  entryPointTracker.addTeamUpEntryPoint(AnalyticsSurface.POI_CARD)
  await analytics.trackClientTeamUpAction('Join', { funnelId: 'other' })
  expect(backend.data.analytics.slice(1).map(({ payload }) => payload)).toEqual([
    { view: 'landing', entryPoint: 'none', funnelId: 'funnel' },
    { view: 'landing', entryPoint: 'poi_card', funnelId: 'other' },
  ])
})

it('only logs an action that can’t be sent to the console', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const backend = startBackend()
  backend.control.answer('TrackClientActionMutation', { errors: [{ message: 'Busy' }] })
  renderWithBackend(app(false), backend)
  await expect(analytics.trackClientAction('Logout', {}, true)).resolves.toBeUndefined()
  expect(console.error).toHaveBeenCalledWith('Sorry, something went wrong.')
})

it('does not re-render screens for the same context', () => {
  const { rerender } = renderWithBackend(app(false))
  onRender.mockClear()
  rerender(app(false))
  expect(onRender).not.toHaveBeenCalled()
  rerender(app(false, 'map'))
  expect(analytics.contextArgs).toEqual({ view: 'map' })
})
