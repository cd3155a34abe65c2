import { screen, waitFor } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { entryPointTracker } from '@/core/analytics/entryPointTracker'
import type { Backend } from '../../../backend/createBackend'
import { getAddress } from '../../../testing/Address'
import { startBackend } from '../../../testing/startBackend'
import { openNotification } from '../page/openNotifications.testing'

const REQUEST = 'CreateMessageRequestMutation'

beforeEach(() => {
  vi.spyOn(console, 'info').mockReturnValue()
  vi.spyOn(console, 'error').mockReturnValue()
})

it('leads to a conversation at a tap, and starts no other at a second one', async () => {
  const backend = startBackend()
  const answer = backend.control.hold(REQUEST)
  const { user } = openNotification('quillmar_invite_accepted', {}, backend)
  const row = await screen.findByText(/is available to chat/)
  await user.dblClick(row)
  await screen.findByText('Messaging…')
  answer()
  await waitFor(() => expect(getAddress()).toBe('/messages/channel/ada-bruno'))
  expect(entryPointTracker.getLatestEntryPoint()).toBe('notifications-quillmar-invite-accepted')
  expect(backend.control.getReceived(REQUEST)).toHaveLength(1)
})

it.each<[string, (backend: Backend) => void, string]>([
  [
    'somebody accepts no message requests',
    ({ data }) => Object.assign(data.agreements.get('bruno'), { isMessageRequestAllowed: false }),
    "Bruno Okafor isn't accepting message requests right now.",
  ],
  [
    'the backend fails',
    ({ control }) => control.answer(REQUEST, { status: 500 }),
    'Sorry, something went wrong. Please try again.',
  ],
])('says so if %s', async (_, arrange, message) => {
  const backend = startBackend()
  arrange(backend)
  const { user, showErrorToast } = openNotification('quillmar_invite_accepted', {}, backend)
  await user.click(await screen.findByText(/is available to chat/))
  await waitFor(() => expect(showErrorToast).toHaveBeenCalledWith(message))
  expect(getAddress()).toBe('/notifications')
})
