import { screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { AnalyticsContext } from '@/core/analytics/AnalyticsContext'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { tap } from '../../../testing/tap'
import EmailNotificationsPrompt from './EmailNotificationsPrompt'

const SAVE = 'UpdateUserEmailSettingsMutation'

it.each([
  ['has not been answered yet', { isDone: true, after: 500 }],
  ['has failed because its answer was lost', { isDone: true, status: 504 }],
])('sends no emails to somebody who says no after a yes that %s', async (_, answer) => {
  vi.spyOn(console, 'error').mockReturnValue()
  const backend = startBackend()
  backend.control.answer(SAVE, answer)
  const handleClose = vi.fn()
  renderWithBackend(
    <AnalyticsContext value={{ trackClientAction: async () => {} } as never}>
      <EmailNotificationsPrompt isOpen handleClose={handleClose} />
    </AnalyticsContext>,
    backend,
  )
  await tap('Yes, please')
  if ('status' in answer) await screen.findByRole('alert')
  await tap('No, thanks')
  await waitFor(() => expect(backend.control.getReceived(SAVE)).toHaveLength(2))
  await waitFor(() => expect(backend.data.emails.get('ada').marketingEmails).toBe(false))
  expect(handleClose).toHaveBeenCalledOnce()
})
