import { waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { AnalyticsContext } from '@/core/analytics/AnalyticsContext'
import { ToastContext } from '@/ui/toasts/ToastContext'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { tap } from '../../../testing/tap'
import EmailNotificationsPrompt from './EmailNotificationsPrompt'

const SAVE = 'UpdateUserEmailSettingsMutation'

it('closes at the first yes, before the answer comes, and says so if that could not be saved', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const backend = startBackend()
  const release = backend.control.hold(SAVE, { status: 503 })
  const handleClose = vi.fn()
  const showErrorToast = vi.fn()
  renderWithBackend(
    <ToastContext value={{ showErrorToast } as never}>
      <AnalyticsContext value={{ trackClientAction: async () => {} } as never}>
        <EmailNotificationsPrompt isOpen handleClose={handleClose} />
      </AnalyticsContext>
    </ToastContext>,
    backend,
  )
  await tap('Yes, please')
  await waitFor(() => expect(backend.control.getReceived(SAVE)).toHaveLength(1))
  expect(handleClose).toHaveBeenCalledOnce()
  release()
  await waitFor(() => expect(showErrorToast).toHaveBeenCalledOnce())
})
