import { render, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { ErrorToastOnMount } from './ErrorToastOnMount'
import { ToastProvider } from './ToastProvider'

vi.mock('./ShownToast', () => {
  throw new Error('The network has gone')
})

it('says what has failed even if the network went away before the toasts’ code had loaded', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false)
  vi.useFakeTimers({ shouldAdvanceTime: true })
  render(<ErrorToastOnMount message="Not saved" />, { wrapper: ToastProvider })
  await vi.advanceTimersByTimeAsync(1000)
  expect((await screen.findByRole('alert')).textContent).toBe('Not saved')
  await vi.advanceTimersByTimeAsync(5000)
  await waitFor(() => expect(screen.queryByRole('alert')).toBeNull())
  vi.useRealTimers()
})
