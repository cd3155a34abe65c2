import { screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { AuthContext, useAuthProvider } from '@/accounts/session/AuthContext'
import { beginShare } from '@/location/sharing/own-shares/ownShares'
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
  const { user, backend } = renderWithBackend(<App unregister={unregister} />)
  const share = backend.data.locationSharing.find(({ userId }) => userId === 'ada')!
  beginShare(share, (key) => key)
  await user.click(await screen.findByRole('button', { name: 'Log out' }))
  // Nobody waits for the notifications to see where the person is no longer.
  await waitFor(() => expect(share.isStopped).toBe(true))
  await waitFor(() => expect(logout).toHaveBeenCalledOnce(), { timeout: 4000 })
})
