import { screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { delay } from '@/core/time/timeout'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { simulateMapScript } from '../../../../testing/simulateMapScript'
import { SETTLE_MS } from '../channel/useSettledViewport'
import { MAP_QUERY, MapOfChannel, openMap } from './MapOfChannel.testing'

it('asks what is there before the map has loaded', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  vi.spyOn(HTMLElement.prototype, 'clientWidth', 'get').mockReturnValue(400)
  vi.spyOn(HTMLElement.prototype, 'clientHeight', 'get').mockReturnValue(600)
  const { backend, user } = renderWithBackend(<MapOfChannel path="/map?lat=51.4769&lng=0.001&z=15" />)
  await waitFor(() => expect(backend.control.getReceived(MAP_QUERY)).toHaveLength(1))

  const retry = await screen.findByRole('button')
  simulateMapScript()
  await user.click(retry)
  await screen.findByRole('button', { name: 'Nearby' })
  await delay(2 * SETTLE_MS)
  expect(backend.control.getReceived(MAP_QUERY)).toHaveLength(1)
})

it.each(['/map?lat=51.4769&lng=0.001', '/map?lat=51.4769&lng=0.001&z=15.3'])(
  'asks once for the map of %s',
  async (path) => {
    const { countQuestions } = await openMap({ path })
    await delay(2 * SETTLE_MS)
    expect(countQuestions()).toBe(1)
  },
)
