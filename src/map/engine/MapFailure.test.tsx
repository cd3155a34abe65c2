import { screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { simulateMapScript } from '../../../testing/simulateMapScript'
import { MapContainer } from './MapContainer'

it('when the map’s script does not come, people can try again', async () => {
  const onIdle = vi.fn()
  const { user } = renderWithBackend(
    <MapContainer options={{ center: { lat: 52, lng: 4 }, zoom: 12 }} onIdle={onIdle}>
      A marker
    </MapContainer>,
  )
  const retry = await screen.findByRole('button')
  expect(screen.queryByText('A marker')).toBeNull()
  simulateMapScript()
  await user.click(retry)
  await screen.findByText('A marker')
  expect(screen.queryByRole('button')).toBeNull()
  expect(onIdle).toHaveBeenCalled()
})
