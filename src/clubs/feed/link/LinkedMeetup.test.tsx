import { act, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { sendMutation } from '../../../../backend/graphql/sendMutation'
import { openApp } from '../../../../testing/openApp'
import { startBackend } from '../../../../testing/startBackend'
import { untilSubscribed } from '../../../../testing/untilSubscribed'
// Loads the page's lazy code ahead, so that the tests do not wait for it.
import '../ClubActivityFeedPage'

it.each([
  ['of another group', 'harbour-walk', 0],
  ['that is gone', 'nowhere', 1],
])('a link to a meetup %s opens nothing, and is forgotten', async (_, eventId, toasts) => {
  vi.spyOn(console, 'error').mockReturnValue()
  const backend = startBackend()
  await openApp(`/clubs/riverside-raiders/feed?eventId=${eventId}&theme=dark`, { backend })
  await waitFor(() => expect(window.location.search).toBe('?theme=dark'))
  await waitFor(() => expect(screen.queryAllByText('No meetup found')).toHaveLength(toasts))
  expect(screen.queryByRole('dialog')).toBeNull()
})

it('a link waits while the backend can’t be reached', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const backend = startBackend()
  backend.control.answer('ClubActivityFeedPageMainContent_Query', { status: 500 })
  await openApp('/clubs/riverside-raiders/feed?eventId=sunday-picnic', { backend })
  await screen.findByText('Sorry, something went wrong. Please try again.')
  // The network comes back twice in quick succession.
  for (let i = 0; i < 2; i++) act(() => void window.dispatchEvent(new Event('online')))
  expect(await screen.findByRole('dialog', { name: 'Sunday picnic' })).toBeTruthy()
})

it('the card of a meetup says so if the meetup is called off while somebody is reading it', async () => {
  const backend = startBackend()
  await openApp('/clubs/riverside-raiders/feed?eventId=sunday-picnic', { backend })
  await screen.findByRole('dialog', { name: 'Sunday picnic' })
  await untilSubscribed(backend, 'meetup-sunday-picnic')
  await sendMutation(backend, 'ada', 'deleteEvent', { eventId: 'sunday-picnic' })
  await screen.findByRole('dialog', { name: 'This meetup is no longer available.' })
})
