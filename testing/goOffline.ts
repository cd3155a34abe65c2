import { act } from '@testing-library/react'
import { vi } from 'vitest'

/** Cuts the device off from the backend, until the returned function is called. */
export function goOffline(): () => void {
  const { fetch } = globalThis
  vi.stubGlobal('fetch', () => Promise.reject(new TypeError('Failed to fetch')))
  return () => {
    vi.stubGlobal('fetch', fetch)
    act(() => void window.dispatchEvent(new Event('online')))
  }
}
