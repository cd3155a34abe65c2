import { act, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { renderWithBackend } from '@/../testing/renderWithBackend'
import { simulateMapScript } from '@/../testing/simulateMapScript'
import { announceNetworkRecovery } from '@/core/http/networkRecoveries'
import { MapContainer } from '../MapContainer'
import { loadOverlay } from './DeckOverlay'
import { useDeckOverlay } from './useDeckOverlay'

vi.mock('./DeckOverlay')

const loadDrawing = async () => vi.fn()
function Dots() {
  useDeckOverlay({ content: 'dots', isEmpty: false, loadDrawing })
  return null
}

it('draws once a server that has failed to send the code answers again', async () => {
  const report = vi.spyOn(console, 'error').mockReturnValue()
  simulateMapScript()
  const overlay = { draw: vi.fn(), remove: vi.fn() }
  vi.mocked(loadOverlay).mockRejectedValue(new TypeError('Failed to fetch dynamically imported module'))
  renderWithBackend(
    <MapContainer options={{ center: { lat: 52, lng: 4 }, zoom: 12 }}>
      <Dots />
    </MapContainer>,
  )
  await waitFor(() => expect(report).toHaveBeenCalled())
  vi.mocked(loadOverlay).mockResolvedValue((() => overlay) as never)
  act(announceNetworkRecovery)
  await waitFor(() => expect(overlay.draw).toHaveBeenCalledWith('dots'))
})
