import { screen, waitFor } from '@testing-library/react'
import { beforeAll, beforeEach, expect, it } from 'vitest'
import { ACTIVITY_CENTER_CONTENTS } from '@/activity/center/ACTIVITY_CENTER_CONTENTS'
import { SelectedRealityChannelStore } from '@/activity/channels/SelectedRealityChannelStore'
import { DefaultActivityCenterMainContent } from '@/activity/default/lazyMainContent'
import { MapAndActivitiesPageMainContent } from '@/activity/page/LazyMainContent'
import { RealityChannelActivityCenterPage } from '@/activity/page/lazyViews'
import { openApp } from '../../../testing/openApp'
import { signIn, startBackend } from '../../../testing/startBackend'
import { letInSession } from '../boot/letInSession'
import { sendFirstQueries } from './sendFirstQueries'

const FIRST_QUESTIONS = [
  'checkSession_Query',
  'App_hydrate_Query',
  'MapAndActivities_page_Query',
  'DefaultActivityCenterQR_page_Query',
]

// Loads the lazy code beforehand, so that the tests don't wait for it.
beforeAll(async () => {
  const frames = [MapAndActivitiesPageMainContent, RealityChannelActivityCenterPage]
  const parts = [...frames, ACTIVITY_CENTER_CONTENTS.MRL, DefaultActivityCenterMainContent]
  await Promise.all(parts.map(({ preload }) => preload()))
})
beforeEach(() => {
  const coords = { latitude: 51.4769, longitude: 0.001 }
  const geolocation = { getCurrentPosition: (tell: (found: object) => void) => tell({ coords }) }
  const permissions = { query: async () => ({ state: 'granted' }) }
  for (const [name, value] of Object.entries({ geolocation, permissions })) {
    Object.defineProperty(navigator, name, { value, configurable: true })
  }
  SelectedRealityChannelStore.write({ id: 'morletta', name: 'Morletta' })
  window.history.replaceState(null, '', '/activity-center')
})

it('has the app and its list use the early answers, without asking again', async () => {
  const backend = startBackend()
  letInSession.remember(true)
  await sendFirstQueries()
  const count = () => FIRST_QUESTIONS.map((name) => [name, backend.control.getReceived(name).length])
  const once = FIRST_QUESTIONS.map((name) => [name, 1])
  await waitFor(() => expect(count()).toEqual(once))
  await openApp('/activity-center', { backend })
  await screen.findByText(/\d+ activities/)
  expect(count(), 'a query or its variables differ from those in `sendFirstQueries`').toEqual(once)
})

it('does the same on a new device for the list of the channel that everybody starts with', async () => {
  const backend = startBackend()
  SelectedRealityChannelStore.write(null as never)
  await sendFirstQueries()
  await openApp('/activity-center', { backend })
  await screen.findByText(/\d+ activities/)
  for (const name of [...FIRST_QUESTIONS, 'fetchGloballyAvailableRealityChannels_Query']) {
    expect(backend.control.getReceived(name), name).toHaveLength(1)
  }
})

it('does the same for a meetup that a game opens on its own', async () => {
  const backend = startBackend()
  letInSession.remember(true)
  await Promise.all([
    import('@/embed/experiences/ExperienceMeetupPage'),
    import('@/meetups/details/EventDetails'),
  ])
  window.history.replaceState(null, '', '/experience/meetup/harbour-walk')
  await sendFirstQueries()
  await openApp('/experience/meetup/harbour-walk', { backend })
  await screen.findByText('The old crane')
  expect(backend.control.getReceived('EventDetailsQR_Query')).toHaveLength(1)
})

it('does not take somebody for the person whose early answers were still on their way when they signed in', async () => {
  const backend = startBackend()
  letInSession.remember(true)
  const releases = FIRST_QUESTIONS.slice(0, 2).map((name) => backend.control.hold(name))
  const asked = sendFirstQueries()
  await waitFor(() => expect(backend.control.getReceived('App_hydrate_Query')).toHaveLength(1))
  signIn(backend, 'bruno')
  for (const release of releases) release()
  await asked
  // Only Ada is an administrator, whom the web site lets in.
  await openApp('/activity-center', { backend })
  expect(await screen.findByRole('button', { name: 'Sign in' })).toBeTruthy()
})

it('asks for no page early if the web site may not let the person in', async () => {
  const backend = startBackend()
  signIn(backend, 'bruno')
  await sendFirstQueries()
  await waitFor(() => expect(backend.control.getReceived('App_hydrate_Query')).toHaveLength(1))
  expect(backend.control.getReceived('MapAndActivities_page_Query')).toHaveLength(0)
})
