import { screen, waitFor } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { entryPointTracker } from '@/core/analytics/entryPointTracker'
import { getAddress } from '../../../testing/Address'
import { startBackend } from '../../../testing/startBackend'
import { openNotification } from '../page/openNotifications.testing'

const REQUEST = 'CreateMessageRequestMutation'

beforeEach(() => {
  vi.spyOn(console, 'info').mockReturnValue()
  vi.spyOn(console, 'error').mockReturnValue()
})

it('a tap leads to a conversation, and a second one begins no other', async () => {
  const backend = startBackend()
  const answer = backend.control.hold(REQUEST)
  const { user } = openNotification('quillmar_invite_accepted', {}, backend)
  const row = await screen.findByText(/is available to chat/)
  await user.dblClick(row)
  await screen.findByText('Messaging...')
  answer()
  await waitFor(() => expect(getAddress()).toBe('/messages/channel/ada-bruno'))
  expect(entryPointTracker.getLatestEntryPoint()).toBe('notifications-quillmar-invite-accepted')
  expect(backend.control.getReceived(REQUEST)).toHaveLength(1)
})

it('says when somebody takes no message requests', async () => {
  const backend = startBackend()
  backend.data.agreements.get('bruno').isMessageRequestAllowed = false
  const { user, showErrorToast } = openNotification('quillmar_invite_accepted', {}, backend)
  await user.click(await screen.findByText(/is available to chat/))
  const refusal = "Bruno Okafor isn't accepting message requests right now."
  await waitFor(() => expect(showErrorToast).toHaveBeenCalledWith(refusal))
  expect(getAddress()).toBe('/notifications')
})
