import { screen, waitFor } from '@testing-library/react'
import { expect, it } from 'vitest'
import { encodeActionData } from '@/core/navigation/url-actions/actionData'
import { openApp } from '../../../testing/openApp'

it.each([
  ['showMFMeetups', 'Moorfest Meetups', '/activity-center/morletta'],
  ['acShowNearbyEvents', 'Nearby Meetups', '/activity-center/morletta'],
])('an address with "%s" opens "%s" in the channel of its game', async (action, title, path) => {
  const data = encodeActionData({ game: 'MRL' })
  const { backend } = await openApp(
    `/activity-center/grimhollow?action=${action}&actionData=${data}&utm_source=mail&entryPoint=poster`,
  )
  await screen.findByText(title)
  await waitFor(() => expect(window.location.pathname + window.location.search).toBe(path))
  const tracked = JSON.stringify(backend.control.getReceived('TrackClientActionMutation'))
  expect(tracked.includes('ViewCommunityEventList')).toBe(action === 'showMFMeetups')
})
