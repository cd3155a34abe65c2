import { act } from '@testing-library/react'
import { vi } from 'vitest'

/** Cuts the device off from the backend, until the returned function is called. */
export function goOffline(): () => void {
  const { fetch } = globalThis
  vi.stubGlobal('fetch', () => Promise.reject(new TypeError('Failed to fetch')))
  const isOnline = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false)
  return () => {
    isOnline.mockRestore()
    vi.stubGlobal('fetch', fetch)
    act(() => void window.dispatchEvent(new Event('online')))
  }
}
