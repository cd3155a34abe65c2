import { screen, waitFor } from '@testing-library/react'
import { Link, MemoryRouter } from 'react-router'
import { beforeEach, expect, it, vi } from 'vitest'
import { GO_BACK_ON_CLOSE } from '@/core/navigation/GO_BACK_ON_CLOSE'
import { QuillmarPageProvider } from '@/core/navigation/page/QuillmarPageProvider'
import { ConnectedToGateway } from '@/core/realtime/ConnectedToGateway.testing'
import { delay } from '@/core/time/timeout'
import { BlockedUserContext } from '@/users/blocked/BlockedUserContext'
import { createNotification } from '../../../backend/notifications/addNotification'
import { inviteFriend } from '../../../backend/users/friends/invitations'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { untilSubscribed } from '../../../testing/untilSubscribed'
import { NotificationsPage } from './NotificationsPage'
// Loaded beforehand, since this takes long on a busy machine.
import './NotificationsPageMainContent'

const App = ({ isInFront = true }) => (
  <MemoryRouter>
    <ConnectedToGateway>
      <QuillmarPageProvider isActivePage={isInFront} pageId="notifications">
        <NotificationsPage />
      </QuillmarPageProvider>
    </ConnectedToGateway>
  </MemoryRouter>
)

const open = (backend = startBackend()) => renderWithBackend(<App />, backend)
/** Waits long enough for the page to refresh, which it does at most every second and a half. */
const findNews = (from: string) => screen.findByText(from, {}, { timeout: 4000 })

beforeEach(() => {
  vi.spyOn(console, 'info').mockReturnValue()
  vi.spyOn(console, 'error').mockReturnValue()
})

it('shows what has arrived, and marks it as read whenever the person sees the page', async () => {
  const { backend, rerender } = open()
  await untilSubscribed(backend)
  const isUnread = () => backend.data.notifications.get('ada').hasUnreadNotifications
  const isRead = () => waitFor(() => expect(isUnread()).toBe(false))
  await findNews('Lena Brandt')
  await isRead()

  inviteFriend(backend.data, 'farid', 'ada', false)
  await findNews('Farid Haddad')
  await isRead()

  rerender(<App isInFront={false} />)
  inviteFriend(backend.data, 'oskar', 'ada', false)
  rerender(<App />)
  await findNews('Oskar Lund')
  await isRead()
  expect(backend.control.getReceived('ReadNotificationsMutation')).toHaveLength(3)
})

it('accepts nobody whose request has just moved under the finger', async () => {
  const { backend, user } = open()
  await untilSubscribed(backend)
  await findNews('Lena Brandt')
  // However slow this machine is, the tap comes at once.
  vi.useFakeTimers({ toFake: ['performance'] })
  inviteFriend(backend.data, 'farid', 'ada', false)
  await findNews('Farid Haddad')
  const accept = screen.getByRole('button', { name: 'Accept, Farid Haddad' })
  await user.click(accept)
  vi.useRealTimers()
  expect(accept.isConnected).toBe(true)

  await delay(500)
  await user.click(accept)
  await waitFor(() => expect(accept.isConnected).toBe(false))
  expect(backend.control.getReceived('AcceptFriendInviteMutation')).toHaveLength(1)
})

it('shows what has lit the bell as soon as the person comes to the page', async () => {
  const { backend, rerender } = open()
  await untilSubscribed(backend)
  await findNews('Lena Brandt')
  rerender(<App isInFront={false} />)
  inviteFriend(backend.data, 'oskar', 'ada', false)
  // Gives the push time to arrive.
  await delay(100)
  rerender(<App />)
  await screen.findByText('Oskar Lund', {}, { timeout: 1500 })
})

it('shows the newest notifications when one of the phone’s is tapped, however far down the list was', async () => {
  const { user } = renderWithBackend(
    <MemoryRouter>
      <Link to="/notifications" state={GO_BACK_ON_CLOSE}>
        Open
      </Link>
      <NotificationsPage />
    </MemoryRouter>,
  )
  await findNews('Lena Brandt')
  const view = document.querySelector('[data-gap]')!.parentElement!.parentElement!
  view.scrollTop = 5000
  await user.click(screen.getByText('Open'))
  expect(view.scrollTop).toBe(0)
})

it('marks notifications as read once the network is back, if that failed before', async () => {
  const backend = startBackend()
  backend.control.answer('ReadNotificationsMutation', { status: 503 })
  open(backend)
  await waitFor(() => {
    window.dispatchEvent(new Event('online'))
    expect(backend.data.notifications.get('ada').hasUnreadNotifications).toBe(false)
  })
})

it('offers to reload the list after a failure', async () => {
  const backend = startBackend()
  backend.control.answer('NotificationsPage_Query', { status: 503 })
  const { user } = open(backend)
  await user.click(await screen.findByRole('button', { name: /Re(load|try)/ }))
  await findNews('Lena Brandt')
})

it.each([
  ['blocked people', 'lena'],
  ['people whose account is gone', 'nobody'],
])('hides notifications from %s, but shows older ones from others', async (_, hiddenId) => {
  vi.spyOn(HTMLElement.prototype, 'clientHeight', 'get').mockReturnValue(600)
  const backend = startBackend()
  backend.data.notifications.get('ada').received = [...Array(50).fill(hiddenId), 'farid'].map((id) =>
    createNotification('friend_invite_received', id),
  )
  renderWithBackend(
    <BlockedUserContext value={{ isUserBlocked: (id) => id === 'lena', hasUserBlockedMe: () => false }}>
      <App />
    </BlockedUserContext>,
    backend,
  )
  await findNews('Farid Haddad')
  expect(screen.queryByText('Lena Brandt')).toBeNull()
})

it('says that there is nothing when whoever sent the notifications is gone', async () => {
  const backend = startBackend()
  backend.data.notifications.get('ada').received = [createNotification('friend_invite_received', 'nobody')]
  open(backend)
  expect(await screen.findByText('There are no new notifications.')).toBeTruthy()
})

it('says that there is nothing when the newest 50 are of other kinds', async () => {
  vi.spyOn(HTMLElement.prototype, 'clientHeight', 'get').mockReturnValue(600)
  const backend = startBackend()
  backend.data.notifications.get('ada').received = [
    ...Array.from({ length: 50 }, () => createNotification('direct_message', 'lena')),
    createNotification('friend_invite_received', 'lena'),
  ]
  open(backend)
  await screen.findByText('There are no new notifications.')
  await delay(100)
  expect(backend.control.getReceived('NotificationsPage_Query')).toHaveLength(1)
})
