import { act, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { getMapLocationPath } from '@/core/navigation/routes/mapObjectPaths'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { simulateMapScript } from '../../../../testing/simulateMapScript'
import { MapOfChannel, router } from './MapOfChannel.testing'

it('a map that loads late shows where a link has led in the meantime', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  vi.spyOn(HTMLElement.prototype, 'clientWidth', 'get').mockReturnValue(400)
  vi.spyOn(HTMLElement.prototype, 'clientHeight', 'get').mockReturnValue(600)
  const { user } = renderWithBackend(<MapOfChannel path="/map?lat=51.4769&lng=0.001&z=15" />)
  const retry = await screen.findByRole('button')
  await act(async () => router.navigate(getMapLocationPath({ lat: 52.5, lng: 4.5 })))
  const maps = simulateMapScript()
  await user.click(retry)
  await waitFor(() => expect(maps[0]?.getCenter().toJSON()).toEqual({ lat: 52.5, lng: 4.5 }))
  await waitFor(() => expect(router.location.search).toContain('lat=52.5&lng=4.5'))
})
