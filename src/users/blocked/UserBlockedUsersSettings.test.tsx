import { screen, waitFor } from '@testing-library/react'
import { delay } from 'es-toolkit'
import { expect, it, vi } from 'vitest'
import { ToastProvider } from '@/ui/toasts/ToastProvider'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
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
  await screen.findByText('You haven’t blocked anyone.')
  expect(backend.data.blocks.get('ada').blockedIds).toEqual([])
})

it('a hasty second tap does not unblock the person who has moved up into the row', async () => {
  const backend = startBackend()
  backend.control.changePerson('ada', { blockedIds: ['bruno', 'greta'] })
  const { user } = renderWithBackend(<UserBlockedUsersSettings />, backend)
  const unblock = async (name: string) =>
    user.click(await screen.findByRole('button', { name: `Unblock, ${name}` }))
  await unblock('Bruno Okafor')
  await waitFor(() => expect(screen.queryByText('Bruno Okafor')).toBeNull())
  await unblock('Greta Novak')
  await delay(600)
  expect(backend.data.blocks.get('ada').blockedIds).toEqual(['greta'])
  await unblock('Greta Novak')
  await screen.findByText('You haven’t blocked anyone.')
})
