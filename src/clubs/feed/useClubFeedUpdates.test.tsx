import { screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { openApp } from '../../../testing/openApp'
// The page's code is there before the test begins.
import './ClubActivityFeedActiveConnectionLoader'

it('a meetup goes from the group’s list also when that was told while there was no connection', async () => {
  vi.spyOn(console, 'info').mockReturnValue()
  const { backend } = await openApp('/clubs/riverside-raiders/feed')
  await screen.findByText('Sunday picnic')
  const readTopics = () => [...backend.data.realtime.connections].flatMap(({ topics }) => [...topics])
  await waitFor(() => expect(readTopics()).toContain('quillmar:club-riverside-raiders'))
  backend.data.meetups.known.delete('sunday-picnic')
  backend.control.disturbConnections({ close: true })
  await waitFor(() => expect(screen.queryByText('Sunday picnic')).toBeNull())
})
