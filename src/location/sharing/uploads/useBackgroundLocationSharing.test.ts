import { act, renderHook, waitFor } from '@testing-library/react'
import { afterAll, expect, it, vi } from 'vitest'
import { useBackgroundLocationSharing } from './useBackgroundLocationSharing'

// Hoisted, since the modules above check where they run as soon as they are loaded.
const phone = await vi.hoisted(async () => {
  const { installSimulatedPhone } = await import('@/../backend/simulated/phone/installSimulatedPhone')
  return installSimulatedPhone(window, 'ios')
})
afterAll(() => phone.remove())

it('the page takes over from a phone that may not follow the person, until they allow it', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  phone.answer('BackgroundGeolocation.addWatcher', { error: 'Permission denied.', code: 'NOT_AUTHORIZED' })
  const follow = vi.fn()
  const { result, rerender } = renderHook((isNeeded) => useBackgroundLocationSharing(isNeeded, follow), {
    initialProps: true,
  })
  await waitFor(() => expect(phone.calls.at(-1)?.method).toBe('BackgroundGeolocation.removeWatcher'))
  await waitFor(() => expect(result.current).toBe(false))

  act(() => phone.arrange({ isActive: false }))
  phone.answer('BackgroundGeolocation.addWatcher')
  act(() => phone.arrange({ isActive: true }))
  await waitFor(() => expect(result.current).toBe(true))
  await waitFor(() => expect(follow).toHaveBeenCalledOnce())

  rerender(false)
  expect(result.current).toBe(false)
  await waitFor(() => expect(phone.state.backgroundWatchers).toEqual([]))
})
