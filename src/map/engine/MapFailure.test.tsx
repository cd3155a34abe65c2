import { act, screen, waitFor } from '@testing-library/react'
import { afterEach, expect, it, vi } from 'vitest'
import { TimeMs } from '@/core/time/TimeMs'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { simulateMapScript } from '../../../testing/simulateMapScript'
import { MapContainer } from './MapContainer'

afterEach(() => vi.useRealTimers())

it('people can try again when the map’s script, or a file that it loads, does not arrive', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true })
  const onIdle = vi.fn()
  const { user } = renderWithBackend(
    <MapContainer options={{ center: { lat: 52, lng: 4 }, zoom: 12 }} onIdle={onIdle}>
      A marker
    </MapContainer>,
  )
  const retry = await screen.findByRole('button')
  // From now on, the script loads, but never calls back.
  const append = vi
    .spyOn(document.head, 'append')
    .mockImplementation((script) => void (script as Element).dispatchEvent(new Event('load')))
  await user.click(retry)
  await waitFor(() => expect(append).toHaveBeenCalled())
  expect(screen.queryByRole('button')).toBeNull()
  await act(() => vi.advanceTimersByTimeAsync(30 * TimeMs.SECOND))
  expect(screen.queryByText('A marker')).toBeNull()
  append.mockRestore()
  simulateMapScript()
  await user.click(screen.getByRole('button'))
  await screen.findByText('A marker')
  expect(screen.queryByRole('button')).toBeNull()
  expect(onIdle).toHaveBeenCalled()
})
