import { screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { openApp } from '../../../testing/openApp'
// Loads the page's lazy code ahead, so that the test does not wait for it.
import './ClubActivityFeedActiveConnectionLoader'

it('a meetup that was removed while there was no connection also leaves the group’s list', async () => {
  vi.spyOn(console, 'info').mockReturnValue()
  const { backend } = await openApp('/clubs/riverside-raiders/feed')
  await screen.findByText('Sunday picnic')
  const readTopics = () => [...backend.data.realtime.connections].flatMap(({ topics }) => [...topics])
  await waitFor(() => expect(readTopics()).toContain('quillmar:club-riverside-raiders'))
  backend.data.meetups.known.delete('sunday-picnic')
  backend.control.disturbConnections({ close: true })
  await waitFor(() => expect(screen.queryByText('Sunday picnic')).toBeNull())
})
