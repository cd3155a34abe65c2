import { screen, waitFor } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { beforeEach, expect, it, vi } from 'vitest'
import { ConnectedToGateway } from '@/core/realtime/ConnectedToGateway.testing'
import { ReportContext } from '@/ui/people/ReportContext'
import { ToastContext, type Toasts } from '@/ui/toasts/ToastContext'
import { sendMutation } from '../../../backend/graphql/sendMutation'
import { createMeetup } from '../../../backend/meetups/Meetup'
import { Address, getAddress } from '../../../testing/Address'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { simulateViewport } from '../../../testing/simulateViewport'
import { startBackend } from '../../../testing/startBackend'
import { untilSubscribed } from '../../../testing/untilSubscribed'
import type { ChatMessageMetadata } from '../core/message/ChatMessage'
import { ChatMessageType } from '../core/message/ChatMessageType'
import { ReceivedMessage } from './ReceivedMessage.testing'

const bringIntoView = simulateViewport()
const showErrorToast = vi.fn()
beforeEach(() => {
  vi.clearAllMocks()
  vi.spyOn(console, 'error').mockReturnValue()
})

/** Ada, who is in no private group, reads a message in a group's channel. */
async function open(messageType: ChatMessageType, metadata: ChatMessageMetadata, backend = startBackend()) {
  backend.data.clubs.find(({ id }) => id === 'night-owls')!.memberIds = ['bruno']
  backend.control.changePerson('ada', { isSuperAdmin: false })
  const page = renderWithBackend(
    <MemoryRouter initialEntries={['/messages?tab=2']}>
      <ToastContext value={{ showErrorToast } as Partial<Toasts> as Toasts}>
        <ConnectedToGateway>
          <ReceivedMessage
            messageType={messageType}
            metadata={metadata}
            chat={{ reportContext: ReportContext.CLUB_CHAT }}
          />
        </ConnectedToGateway>
      </ToastContext>
      <Address />
    </MemoryRouter>,
    backend,
  )
  await bringIntoView()
  return page
}

const { CLUB_INVITATION, REMINDER } = ChatMessageType
const invitation = (id: unknown, visibility: unknown) => ({
  invitationClubId: id,
  invitationClubName: 'Owls',
  invitationClubVisibility: visibility,
})

it.each<[string, ChatMessageType, ChatMessageMetadata, string]>([
  [
    'a public group that is gone',
    CLUB_INVITATION,
    invitation('gone', 'public'),
    'This group is no longer available',
  ],
  ['an invitation to nothing', CLUB_INVITATION, { invitationClubId: 7 }, 'This group is no longer available'],
  ['a meetup that was deleted', REMINDER, { activityReminderId: 'gone' }, 'This meetup has been deleted'],
  ['a reminder of nothing', REMINDER, { activityReminderId: [] }, 'This meetup has been deleted'],
])('says so in place of %s', async (_, messageType, metadata, text) => {
  const { container } = await open(messageType, metadata)
  await screen.findByText(text)
  expect(container.textContent).toContain('Greta Novak')
})

it('shows only the name of a private group, and lets in only people who are invited', async () => {
  const backend = startBackend()
  backend.data.clubMembers.invites = []
  const { user } = await open(CLUB_INVITATION, invitation('night-owls', 'private'), backend)
  const join = await screen.findByRole('button', { name: 'Join Group' })
  expect(screen.queryByRole('button', { name: 'Owls' })).toBeNull()
  await user.click(join)
  await waitFor(() => expect(showErrorToast).toHaveBeenCalledOnce())
  expect(showErrorToast).toHaveBeenCalledWith('This invitation is no longer valid. Ask for a new one.', true)

  const invite = { inviteId: '1', senderId: 'bruno', clubId: 'night-owls', recipientId: 'ada' }
  backend.data.clubMembers.invites = [invite]
  await user.click(join)
  // From now on, they can see the group itself.
  await user.click(await screen.findByRole('button', { name: 'Night Owls' }))
  expect(screen.queryByRole('button', { name: 'Join Group' })).toBeNull()
  expect(getAddress()).toBe('/clubs?tab=2&clubId=night-owls')
})

it('offers to join a private group even if the backend refuses to describe it without a reason', async () => {
  const backend = startBackend()
  const body = { data: null, errors: [{ message: 'Forbidden' }] }
  backend.control.answer('MessageListItemClubInvitation_Query', { body })
  await open(CLUB_INVITATION, invitation('night-owls', 'private'), backend)
  await screen.findByRole('button', { name: 'Join Group' })
})

it('an invitation to a private group shows the group once its reader has joined on another device', async () => {
  const backend = startBackend()
  const invite = { inviteId: '1', senderId: 'bruno', clubId: 'night-owls' }
  backend.data.clubMembers.invites = [{ ...invite, recipientId: 'ada' }]
  await open(CLUB_INVITATION, invitation('night-owls', 'private'), backend)
  await screen.findByRole('button', { name: 'Join Group' })
  await untilSubscribed(backend)
  await sendMutation(backend, 'ada', 'acceptClubInvite', invite)
  await screen.findByRole('button', { name: 'Night Owls' })
  expect(screen.queryByRole('button', { name: 'Join Group' })).toBeNull()
})

it('the card of a private group stays if joining fails without a network', async () => {
  const backend = startBackend()
  const refusal = { data: null, errors: [{ message: 'Only for members', extensions: { display: false } }] }
  backend.control.answer('MessageListItemClubInvitation_Query', { body: refusal })
  const { user } = await open(CLUB_INVITATION, invitation('night-owls', 'private'), backend)
  const join = await screen.findByRole('button', { name: 'Join Group' })
  for (const query of ['PrivateClubInviteCard_Query', 'MessageListItemClubInvitation_Query'])
    backend.control.answer(query, { status: 503 })
  await user.click(join)
  await waitFor(() => expect(showErrorToast).toHaveBeenCalledOnce())
  expect(showErrorToast).toHaveBeenCalledWith('Sorry, something went wrong. Please try again.', true)
  await waitFor(() => expect(join.getAttribute('aria-busy')).toBe('false'))
  expect(join.isConnected).toBe(true)
})

it('joins a meetup from its card, which then counts as seen', async () => {
  const backend = startBackend()
  backend.data.meetups.known.set('walk', createMeetup({ id: 'walk', name: 'Walk' }))
  const { user, unmount } = await open(REMINDER, { activityReminderId: 'walk' }, backend)
  await user.click(await screen.findByRole('button', { name: 'Join meetup' }))
  await screen.findByText(/^1 Going/)
  const [joined] = backend.control.getReceived('JoinEventMutation')
  expect(joined!.variables.input).toMatchObject({ eventId: 'walk', entryPoint: 'ChatMessage: club-chat' })
  expect(backend.control.getReceived('MarkMeetupsSeenMutation')).toEqual([])
  unmount()
  await waitFor(() => expect(backend.control.getReceived('MarkMeetupsSeenMutation')).toHaveLength(1))
})
