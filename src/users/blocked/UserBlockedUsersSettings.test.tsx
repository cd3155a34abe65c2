import { screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { ToastProvider } from '@/ui/toasts/ToastProvider'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import UserBlockedUsersSettings from './UserBlockedUsersSettings'

it('unblocks people, and says so when it fails', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { backend, user } = renderWithBackend(
    <ToastProvider>
      <UserBlockedUsersSettings />
    </ToastProvider>,
  )
  const unblock = async () => user.click(await screen.findByRole('button', { name: 'Unblock, Dev Nair' }))
  backend.control.answer('UnblockUserMutation', { status: 500 })
  await unblock()
  await screen.findByText('Failed to unblock user')

  // Only the answer is lost.
  backend.control.answer('UnblockUserMutation', { status: 504, isDone: true })
  await unblock()
  await screen.findByText('You haven’t blocked anybody.')
  expect(backend.data.blocks.get('ada').blockedIds).toEqual([])
})
