import { act, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { ToastProvider } from '@/ui/toasts/ToastProvider'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import UserConnections from './UserConnections'

it('removes a link once the person has confirmed, and keeps it if that fails', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { backend, user } = renderWithBackend(
    <ToastProvider>
      <UserConnections />
    </ToastProvider>,
  )
  backend.control.answer('UnlinkDiscordAccountMutation', { status: 500 })
  await user.click(await screen.findByRole('button', { name: 'Remove, Discord' }))
  const remove = await screen.findByRole('button', { name: 'Remove' })
  await user.click(remove)
  await screen.findByText('Sorry, something went wrong. Please try again.')
  expect(screen.getByText('ada.f')).toBeTruthy()

  await user.click(remove)
  await screen.findByText("You haven't linked any accounts.")
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  expect(backend.data.connections.get('ada').discordUser).toBeNull()
})

it('shows the account that the person has linked in the browser in the meantime', async () => {
  const { backend } = renderWithBackend(<UserConnections />)
  await screen.findByText('ada.f')
  const setHidden = (isHidden: boolean) =>
    act(async () => {
      vi.spyOn(document, 'hidden', 'get').mockReturnValue(isHidden)
      document.dispatchEvent(new Event('visibilitychange'))
    })
  await setHidden(true)
  backend.data.connections.get('ada').discordUser!.discordUserName = 'lantern.fox'
  await setHidden(false)
  await screen.findByText('lantern.fox')
})
