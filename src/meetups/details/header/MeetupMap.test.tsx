import { screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { goOffline } from '../../../../testing/goOffline'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { simulateMapScript } from '../../../../testing/simulateMapScript'
import { MeetupMap } from './MeetupMap'

it('the map of a meetup shows no error without a network, and loads once it is back', async () => {
  const logged = vi.spyOn(console, 'error').mockReturnValue()
  const goOnline = goOffline()
  renderWithBackend(<MeetupMap place={{ lat: 52, lng: 4 }} />)
  await waitFor(() => expect(logged).toHaveBeenCalledWith(new Error('The map’s script did not load')))
  expect(screen.getAllByRole('button')).toHaveLength(1)
  const maps = simulateMapScript()
  goOnline()
  await waitFor(() => expect(maps).toHaveLength(1))
})
