import { screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { AuthContext, useAuthProvider } from '@/accounts/session/AuthContext'
import { PushNotificationContext } from '@/notifications/push/PushNotificationContext'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { LogoutConfirmationDialog } from './LogoutConfirmationDialog'

const logout = vi.fn(async () => {})

interface Props {
  unregister: () => Promise<void>
}

const App = ({ unregister }: Props) => (
  <AuthContext value={{ ...useAuthProvider(), logout }}>
    <PushNotificationContext
      value={{ hasNotificationPermission: true, unregisterPushNotifications: unregister }}
    >
      <LogoutConfirmationDialog isOpen onClose={() => {}} />
    </PushNotificationContext>
  </AuthContext>
)

it.each<[string, () => Promise<void>]>([
  ['refuses', () => Promise.reject(new Error('Refused'))],
  ['does not answer', () => new Promise(() => {})],
])('logs out even if the backend %s when asked to stop notifications', async (_, unregister) => {
  vi.spyOn(console, 'error').mockReturnValue()
  logout.mockClear()
  const { user } = renderWithBackend(<App unregister={unregister} />)
  await user.click(await screen.findByRole('button', { name: 'Log out' }))
  await waitFor(() => expect(logout).toHaveBeenCalledOnce(), { timeout: 4000 })
})
