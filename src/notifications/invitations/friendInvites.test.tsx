import { screen, waitFor } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { entryPointTracker } from '@/core/analytics/entryPointTracker'
import type { Backend } from '../../../backend/createBackend'
import { sendMutation } from '../../../backend/graphql/sendMutation'
import { getAddress } from '../../../testing/Address'
import { startBackend } from '../../../testing/startBackend'
import { findButton, tap } from '../../../testing/tap'
import { untilSubscribed } from '../../../testing/untilSubscribed'
import { openNotifications } from '../page/openNotifications.testing'

const GENERAL = 'Failed to accept friend request. Please try again later.'
const ACCEPT = 'AcceptFriendInviteMutation'

const isAt = (path: string) => waitFor(() => expect(getAddress()).toBe(path))
const isFriend = ({ data }: Backend) => data.friends.byPerson.get('ada').friendIds.includes('lena')

beforeEach(() => {
  vi.spyOn(console, 'info').mockReturnValue()
  vi.spyOn(console, 'error').mockReturnValue()
})

it('leads to a conversation after an invitation is accepted', async () => {
  const { backend } = openNotifications()
  await tap(/^Accept/)
  await screen.findByText('Start a conversation with Lena Brandt?')
  expect(screen.getByText('Accepted')).toBeTruthy()
  expect(isFriend(backend)).toBe(true)
  await tap('OK')
  await isAt('/messages/channel/ada-lena')
  expect(entryPointTracker.getLatestEntryPoint()).toBe('notifications-friend-invite')
  expect(backend.control.getReceived('CreateDMChannelMutation')).toHaveLength(1)
})

it('leaves no other question open in the conversation after several invitations are accepted', async () => {
  const backend = startBackend()
  await sendMutation(backend, 'mila', 'createFriendInvite', { userId: 'ada' })
  openNotifications(backend)
  const answers = [backend.control.hold(ACCEPT), backend.control.hold(ACCEPT)]
  await tap(/^Accept, Lena/)
  await tap(/^Accept, Mila/)
  for (const answer of answers) answer()
  await waitFor(() => expect(screen.getAllByText(/^Start a conversation/)).toHaveLength(2))
  await tap('OK')
  await waitFor(() => expect(getAddress()).toMatch('/messages/channel/'))
  await waitFor(() => expect(screen.queryByText(/^Start a conversation/)).toBeNull())
})

it('does not interrupt people who have moved on with a late answer', async () => {
  const { backend } = openNotifications()
  const answer = backend.control.hold(ACCEPT)
  await tap(/^Accept/)
  await tap(/mentioned you/)
  answer()
  await screen.findByText('Accepted')
  expect(screen.queryByRole('dialog')).toBeNull()
})

it('leads nowhere after an invitation is declined', async () => {
  const { backend } = openNotifications()
  await tap(/^Decline/)
  await screen.findByText('Declined')
  expect(document.activeElement?.textContent).toBe('Declined')
  expect(isFriend(backend)).toBe(false)
  expect(screen.queryByRole('dialog')).toBeNull()
})

it.each<[string, (backend: Backend) => void, string]>([
  [
    'the invitation has since been taken back',
    // Without the push that would eventually remove the row.
    ({ data }) => Object.assign(data.friends.byPerson.get('lena'), { invitedFriendIds: [] }),
    'This invitation has been taken back.',
  ],
  ['the backend fails', ({ control }) => control.answer(ACCEPT, { status: 500 }), GENERAL],
])('says so if %s', async (_, arrange, message) => {
  const { user, backend, showErrorToast } = openNotifications()
  const accept = await findButton(/^Accept/)
  arrange(backend)
  await user.click(accept)
  await waitFor(() => expect(showErrorToast).toHaveBeenCalledWith(message))
  expect(screen.queryByRole('dialog')).toBeNull()
})

it.each([
  [ACCEPT, /^Accept/, 'Accepted'],
  ['DeclineFriendInviteMutation', /^Decline/, 'Declined'],
])('counts an answer even though the response to %s was lost', async (operation, button, answer) => {
  const { backend, showErrorToast } = openNotifications()
  await untilSubscribed(backend)
  backend.control.answer(operation, { isDone: true, status: 504 })
  await tap(button)
  await screen.findByText(answer)
  if (operation === ACCEPT) await findButton('OK')
  expect(showErrorToast).not.toHaveBeenCalled()
})

it.each<[string, (backend: Backend) => void, string]>([
  ['to the conversation with a friend', () => {}, '/messages/channel/ada-greta'],
  [
    'to a message request for somebody who is no longer one',
    ({ control }) => control.changePerson('greta', { friendIds: [] }),
    '/messages/channel/ada-greta',
  ],
  [
    'to all conversations, with an error, if that fails',
    ({ control }) => control.answer('isUserFriend_Query', { status: 500 }),
    '/messages',
  ],
])('news that somebody has accepted leads %s', async (_, arrange, path) => {
  const backend = startBackend()
  arrange(backend)
  const { showErrorToast } = openNotifications(backend)
  await tap(/accepted your invite/)
  await tap('OK')
  await isAt(path)
  expect(showErrorToast).toHaveBeenCalledTimes(path === '/messages' ? 1 : 0)
})
