import { screen, waitFor } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { ToastProvider } from '@/ui/toasts/ToastProvider'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { startBackend } from '../../../../testing/startBackend'
import ManageChannels from './ManageChannels'

const CLUB = 'riverside-raiders'

beforeEach(() => {
  vi.spyOn(console, 'error').mockReturnValue()
})

async function deleteGeneral(backend = startBackend()) {
  const doNothing = () => {}
  const { user } = renderWithBackend(
    <ToastProvider>
      <ManageChannels clubId={CLUB} close={doNothing} closeMenu={doNothing} />
    </ToastProvider>,
    backend,
  )
  await user.click(await screen.findByRole('button', { name: 'Delete Channel: General' }))
  expect(await screen.findByText('#General')).toBeTruthy()
  await user.click(await screen.findByRole('button', { name: 'Delete channel' }))
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
}

it('deletes a channel after a question that names it', async () => {
  await deleteGeneral()
  expect(screen.queryByText('General')).toBeNull()
  expect(screen.getByText('Announcements')).toBeTruthy()
})

it('says why a channel can’t be deleted', async () => {
  const backend = startBackend()
  backend.control.changePerson('ada', { hasLegalHold: true })
  await deleteGeneral(backend)
  expect(await screen.findByText(/under a legal hold/)).toBeTruthy()
  expect(screen.getByText('General')).toBeTruthy()
})

it('a channel is gone if only the response to its deletion was lost', async () => {
  const backend = startBackend()
  backend.control.answer('DeleteChannelMutation', { isDone: true, status: 504 })
  await deleteGeneral(backend)
  await waitFor(() => expect(screen.queryByText('General')).toBeNull())
})
