import { render, screen, waitFor } from '@testing-library/react'
import { delay } from 'es-toolkit'
import { graphql } from 'react-relay'
import { beforeEach, expect, it, vi } from 'vitest'
import type { UsersInEphemeralChatViewTest_Query } from '@/__generated__/UsersInEphemeralChatViewTest_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { ConnectedToGateway } from '@/core/realtime/ConnectedToGateway.testing'
import { ReportContext } from '@/ui/people/ReportContext'
import { UserProfileDialogContext } from '@/ui/people/UserProfileDialogContext'
import { ToastContext, useToast } from '@/ui/toasts/ToastContext'
import { BlockedUserContext } from '@/users/blocked/BlockedUserContext'
import { findPlaceChat } from '../../../../backend/chat/places/findPlaceChat'
import { createPlaceChat } from '../../../../backend/chat/places/PlaceChat'
import { joinPlaceChat, leavePlaceChat, topicOfPlaceChat } from '../../../../backend/chat/places/placeChats'
import { sendMutation } from '../../../../backend/graphql/sendMutation'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { startBackend } from '../../../../testing/startBackend'
import { untilSubscribed } from '../../../../testing/untilSubscribed'
import { EphemeralChatMemberUpdateListener } from './EphemeralChatMemberUpdateListener'
import UsersInEphemeralChatView from './UsersInEphemeralChatView'

const QUERY = 'UsersInEphemeralChatViewQuery'
const MILL = 'mrl-gym-12800-8516-1'
const PLACE = { gameShortCode: 'MRL', entityType: 'poi', entityId: MILL }
const showErrorToast = vi.fn()
const viewUser = vi.fn()
const onMemberLeave = vi.fn()

type Options = Partial<Parameters<typeof UsersInEphemeralChatView>[0]>

const App = (options: Options) => (
  <ToastContext value={{ ...useToast(), showErrorToast }}>
    <UserProfileDialogContext value={{ viewUser }}>
      <BlockedUserContext
        value={{ isUserBlocked: (id) => id === 'farid', hasUserBlockedMe: (id) => id === 'cleo' }}
      >
        <ConnectedToGateway>
          <QueryView<UsersInEphemeralChatViewTest_Query>
            query={graphql`
              query UsersInEphemeralChatViewTest_Query($input: EphemeralChatSearchInput!) {
                ephemeralChat(input: $input) {
                  id
                  topicId
                  members {
                    id
                  }
                  ...UsersInEphemeralChatView_ephemeralChat
                }
              }
            `}
            variables={{ input: PLACE }}
          >
            {({ ephemeralChat: chat }) => (
              <>
                <p>{chat!.members!.length} people</p>
                <EphemeralChatMemberUpdateListener
                  ephemeralChatTopicId={chat!.topicId}
                  channelId={chat!.id}
                  currentUserId="ada"
                  onMemberLeave={onMemberLeave}
                />
                <UsersInEphemeralChatView
                  isOpen
                  close={() => {}}
                  onDidDismiss={() => {}}
                  ephemeralChat={chat!}
                  reportContext={ReportContext.POI_CHAT}
                  {...options}
                />
              </>
            )}
          </QueryView>
        </ConnectedToGateway>
      </BlockedUserContext>
    </UserProfileDialogContext>
  </ToastContext>
)

/** Opens the pane over a chat in which these people are. */
async function open(memberIds: string[], options?: Options) {
  const backend = startBackend()
  const { data, control } = backend
  control.changeMapObject(MILL, { mrlGym: { chat: { ...createPlaceChat('MRL', MILL, 0), memberIds } } })
  const chat = findPlaceChat(data, PLACE)!
  const { user } = renderWithBackend(<App {...options} />, backend)
  await untilSubscribed(backend, topicOfPlaceChat(chat))
  await screen.findByRole('list')
  return {
    backend,
    user,
    join: (id: string) => joinPlaceChat(data, id, chat),
    leave: (id: string) => leavePlaceChat(data, id),
    countCalls: () => control.received.length,
  }
}

const getRows = () => screen.queryAllByRole('listitem').map(({ textContent }) => textContent)
/** The names of the people who come and go in these tests. */
const getNames = () =>
  screen.queryAllByText(/^(Theo Vance|Kofi Mensah|Joon Park)$/).map(({ textContent }) => textContent)
const expectNames = (...names: string[]) => waitFor(() => expect(getNames()).toEqual(names))
const findButton = (name: string) => screen.findByRole<HTMLButtonElement>('button', { name })

beforeEach(() => {
  vi.clearAllMocks()
  vi.spyOn(console, 'info').mockReturnValue()
  vi.spyOn(console, 'error').mockReturnValue()
})

it('shows who is there and what they are to the person, without blocked people', async () => {
  const { user } = await open(['lena', 'farid', 'bruno', 'cleo', 'ada', 'pilar', 'greta'], {
    userIdsWithBeacons: ['bruno'],
    raidLobbyHostUserId: 'greta',
  })
  expect(getRows()).toEqual([
    'Lena Brandt@lenaAcceptDecline',
    'Bruno Okafor@brunoFriend',
    'Ada Fernsby@ada',
    'Pilar Ortega@pilarPending',
    'Greta Novak (Host)\u00a0@gretaFriend',
  ])
  expect(screen.getAllByAltText('Flare')).toHaveLength(1)

  await user.click(screen.getByText('@lena'))
  expect(viewUser).toHaveBeenLastCalledWith('lena', ReportContext.POI_CHAT, {})
  await user.click(screen.getByText('@bruno'))
  render(viewUser.mock.lastCall![2].renderAvatarAdornment())
  expect(screen.getAllByAltText('Flare')).toHaveLength(2)
})

it('says that nobody is there, and offers another try when the list does not load', async () => {
  const backend = startBackend()
  backend.control.changeMapObject(MILL, { mrlGym: { chat: createPlaceChat('MRL', MILL, 0) } })
  backend.control.answer(QUERY, { status: 500 })
  const { user } = renderWithBackend(<App />, backend)
  await user.click(await findButton('Retry'))
  expect(await screen.findByText('Nobody is here right now.')).toBeTruthy()
})

it('friends are made in the list, and what others do about it shows at once', async () => {
  const { backend, user } = await open(['lena', 'oskar', 'theo', 'greta'])
  const release = backend.control.hold('AcceptFriendInviteMutation')
  await user.click(await findButton('Accept, Lena Brandt'))
  expect((await findButton('Decline, Lena Brandt')).disabled).toBe(true)
  release()
  await findButton('Friend, Lena Brandt')
  await user.click(await findButton('Add Friend, Oskar Lund'))
  expect((await findButton('Pending, Oskar Lund')).disabled).toBe(true)
  await sendMutation(backend, 'oskar', 'acceptFriendInvite', { senderId: 'ada' })
  await findButton('Friend, Oskar Lund')

  await sendMutation(backend, 'theo', 'createFriendInvite', { userId: 'ada' })
  await user.click(await findButton('Decline, Theo Vance'))
  // Another button has taken its place, with which a hasty second tap would invite them.
  await user.click(await findButton('Add Friend, Theo Vance'))
  await delay(100)
  await findButton('Add Friend, Theo Vance')
  expect(viewUser).not.toHaveBeenCalled()
  expect(showErrorToast).not.toHaveBeenCalled()
})

it('accepts an invitation that the list does not know about yet when the person wants to invite its sender', async () => {
  const { backend, user } = await open(['theo'])
  const add = await findButton('Add Friend, Theo Vance')
  backend.data.friends.byPerson.get('theo').invitedFriendIds.push('ada')
  await user.click(add)
  await findButton('Friend, Theo Vance')
  expect(showErrorToast).not.toHaveBeenCalled()
})

const LATER = 'Please try again later.'

it.each<[string, string, string, Options?]>([
  ['Accept, Lena Brandt', 'AcceptFriendInviteMutation', `Failed to accept friend request. ${LATER}`],
  ['Decline, Lena Brandt', 'DeclineFriendInviteMutation', `Failed to decline friend request. ${LATER}`],
  ['Add Friend, Theo Vance', 'CreateFriendInviteMutation', `Failed to send friend invite. ${LATER}`],
  [
    'Add Friend, Theo Vance',
    'CreateFriendInviteMutation',
    'Failed to send friend invite. Please refresh the list.',
    { showRefreshButton: true },
  ],
  ['Refresh', QUERY, 'Sorry, something went wrong. Please try again.', { showRefreshButton: true }],
])('says when "%s" fails: %s, "%s"', async (name, operation, message, options) => {
  const { backend, user } = await open(['lena', 'theo'], options)
  backend.control.answer(operation, { status: 500 })
  await user.click(await findButton(name))
  await waitFor(() => expect(showErrorToast).toHaveBeenCalledExactlyOnceWith(message))
  expect(await findButton(name)).toBeTruthy()
})

it('says in the backend’s words why somebody cannot be invited', async () => {
  const { backend, user } = await open(['theo'])
  backend.control.changePerson('theo', { blockedIds: ['ada'] })
  await user.click(await findButton('Add Friend, Theo Vance'))
  await waitFor(() => expect(showErrorToast).toHaveBeenCalledWith('This player can’t be invited.'))
})

it('loads again when somebody refreshes the list', async () => {
  const { backend, user } = await open(['theo'], { showRefreshButton: true })
  backend.control.changePerson('theo', { displayName: 'Theo the Great' })
  await user.click(await findButton('Refresh'))
  await screen.findByText('Theo the Great')
})

it('people come and go in the list and in every count, without a request to the backend', async () => {
  const { join, leave, countCalls } = await open(['theo'])
  const calls = countCalls()
  join('kofi')
  join('joon')
  await expectNames('Theo Vance', 'Kofi Mensah', 'Joon Park')
  expect(screen.getByText('3 people')).toBeTruthy()
  await findButton('Add Friend, Kofi Mensah')
  leave('kofi')
  await expectNames('Theo Vance', 'Joon Park')
  expect(screen.getByText('2 people')).toBeTruthy()
  expect(onMemberLeave).toHaveBeenCalledExactlyOnceWith('kofi')
  expect(countCalls()).toBe(calls)
})

it('shows who has come while there was no connection', async () => {
  const { backend, join } = await open(['theo'])
  backend.control.disturbConnections({ close: true })
  join('kofi')
  await expectNames('Theo Vance', 'Kofi Mensah')
})

it('a list from before somebody has left does not bring them back', async () => {
  const { backend, user, join, leave } = await open(['theo'], { showRefreshButton: true })
  join('kofi')
  await expectNames('Theo Vance', 'Kofi Mensah')
  const release = backend.control.hold(QUERY, { isDone: true })
  await user.click(await findButton('Refresh'))
  leave('kofi')
  await expectNames('Theo Vance')
  release()
  await waitFor(async () => expect((await findButton('Refresh')).getAttribute('aria-busy')).toBe('false'))
  await expectNames('Theo Vance')
})
