import { act, screen, waitFor, within } from '@testing-library/react'
import type { ReactNode } from 'react'
import { MemoryRouter } from 'react-router'
import { beforeEach, expect, it, vi } from 'vitest'
import { preventReload } from '@/core/loading/preventReload'
import { useRouter } from '@/core/navigation/useRouter'
import { OnboardingStore } from '@/core/storage/OnboardingStore'
import { InterruptControlProvider } from '@/ui/layers/InterruptControlProvider'
import {
  type UserProfileDialog,
  type UserProfileDialogOptions,
  useUserProfileDialog,
} from '@/ui/people/UserProfileDialogContext'
import { ToastContext } from '@/ui/toasts/ToastContext'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import '@/clubs/invitations/InviteToMyClubs'
import './UserProfileDialog'
import { UserProfileDialogProvider } from './UserProfileDialogProvider'

const toasts = {
  showErrorToast: vi.fn(),
  showSuccessToast: vi.fn(),
  showFeedbackToast: vi.fn(),
  showMessageToast: vi.fn(),
}
const TRY_AGAIN = 'Sorry, something went wrong. Please try again.'
let view: UserProfileDialog['viewUser']

function Page() {
  const { viewUser } = useUserProfileDialog()
  view = (...call) => act(() => viewUser(...call))
  return <p>{useRouter().location.pathname}</p>
}

const open = (app: ReactNode = <Page />, options: UserProfileDialogOptions = {}) =>
  renderWithBackend(
    <MemoryRouter initialEntries={['/clubs']}>
      <InterruptControlProvider>
        <ToastContext value={toasts}>
          <UserProfileDialogProvider {...options}>{app}</UserProfileDialogProvider>
        </ToastContext>
      </InterruptControlProvider>
    </MemoryRouter>,
    backend,
  )

let backend: ReturnType<typeof startBackend>
beforeEach(() => {
  backend = startBackend()
  OnboardingStore.set('showAddFriendConfirmation', false)
  toasts.showErrorToast.mockClear()
  vi.spyOn(console, 'error').mockReturnValue()
})

const profile = () => screen.findByRole('dialog', { name: 'Profile' })
const find = (name: string) => screen.findByRole('button', { name })
const countReceived = (name: string) => backend.control.getReceived(name).length

it.each([
  { who: 'a friend', id: 'cleo', status: 'Friend', actions: ['Message'], games: 2, friendIds: ['cleo'] },
  { who: 'a stranger', id: 'cleo', status: '', actions: ['Add', 'Message'], games: 1 },
  { who: 'somebody invited', id: 'pilar', status: 'Pending', actions: ['Cancel', 'Message'], games: 1 },
  { who: 'somebody blocked', id: 'dev-nair', status: 'BLOCKED', actions: [], games: 0 },
  {
    who: 'somebody who has blocked her',
    id: 'felix-schmidt',
    status: '',
    actions: ['Add', 'Message'],
    games: 1,
  },
  { who: 'herself', id: 'ada', status: '', actions: [], games: 1, isSelf: true },
])('shows $who', async ({ id, status, actions, games, friendIds = [], isSelf = false }) => {
  backend.control.changePerson('ada', { friendIds })
  open()
  view(id)
  const dialog = within(await profile())
  await dialog.findByText(`@${id}`)
  const buttons = dialog.getAllByRole('button').map((button) => button.getAttribute('aria-label') ?? '')
  expect(buttons.includes('More options')).toBe(!isSelf)
  for (const action of ['Add', 'Cancel', 'Message']) {
    expect(Boolean(dialog.queryByRole('button', { name: action })), action).toBe(
      (actions as string[]).includes(action),
    )
  }
  for (const word of ['Friend', 'Pending', 'BLOCKED']) {
    expect(Boolean(dialog.queryByText(word)), word).toBe(word === status)
  }
  expect(dialog.queryAllByRole('listitem')).toHaveLength(games)
})

it('inherits each option unless an inner provider overrides it', async () => {
  open(
    <UserProfileDialogProvider disableDms={false}>
      <Page />
    </UserProfileDialogProvider>,
    { disableDms: true, impersonateAppIdOnFriendInvite: true },
  )
  OnboardingStore.set('showAddFriendConfirmation', true)
  view('cleo')
  await find('Message')
  act(() => screen.getByRole('button', { name: 'Add' }).click())
  await screen.findByText('Pending')
  expect(backend.control.getReceived('CreateFriendInviteMutation')[0]!.variables).toMatchObject({
    input: { userId: 'cleo', impersonateAppId: true },
  })
})

it.each([
  { friend: 'bruno', mutation: 'CreateDMChannelMutation' },
  { friend: 'cleo', mutation: 'CreateMessageRequestMutation' },
])('goes to the conversation once $mutation has created it', async ({ friend, mutation }) => {
  open()
  const answer = backend.control.hold(mutation)
  const onClickMessage = vi.fn(() => expect(screen.getByText('/clubs')).toBeTruthy())
  view(friend, undefined, { onClickMessage })
  ;(await find('Message')).click()
  await waitFor(() => expect(countReceived(mutation)).toBe(1))
  expect(onClickMessage).not.toHaveBeenCalled()
  answer()
  await screen.findByText(/^\/messages\/channel\/./)
  expect(onClickMessage).toHaveBeenCalledOnce()
})

it.each([
  {
    deed: 'Add',
    id: 'cleo',
    mutation: 'CreateFriendInvite',
    toast: 'Failed to send friend invite. Please try again later.',
  },
  { deed: 'Cancel', id: 'pilar', mutation: 'CancelFriendInvite', toast: TRY_AGAIN },
  { deed: 'Message', id: 'bruno', mutation: 'CreateDMChannel', toast: TRY_AGAIN },
  { deed: 'Message', id: 'cleo', mutation: 'CreateMessageRequest', toast: TRY_AGAIN },
  {
    deed: 'Message',
    id: 'bruno',
    mutation: 'CreateDMChannel',
    code: 102,
    toast: 'Maximum members reached for this group',
  },
  {
    deed: 'Message',
    id: 'farid',
    mutation: '',
    toast: "Farid Haddad isn't accepting message requests right now.",
  },
])(
  'stays as it was when "$deed" fails, with the toast $toast',
  async ({ deed, id, mutation, code, toast }) => {
    if (mutation) {
      const refused = `${mutation[0]!.toLowerCase()}${mutation.slice(1)}`
      backend.control.answer(
        `${mutation}Mutation`,
        code
          ? { errors: [{ message: 'No', extensions: { code } }] }
          : { body: { data: { [refused]: { success: false, user: null, channel: null } } } },
      )
    }
    open()
    view(id)
    const button = await find(deed)
    button.click()
    await waitFor(() => expect(button.getAttribute('aria-busy')).toBe('true'))
    await waitFor(() => expect(button.getAttribute('aria-busy')).toBe('false'))
    expect(screen.getByRole('button', { name: deed })).toBeTruthy()
    expect(screen.getByText('/clubs')).toBeTruthy()
    expect(toasts.showErrorToast.mock.calls).toEqual([[toast]])
  },
)

it.each([
  { deed: 'Add', id: 'cleo', mutation: 'CreateFriendInvite', next: 'Cancel' },
  { deed: 'Cancel', id: 'pilar', mutation: 'CancelFriendInvite', next: 'Add' },
])('counts "$deed" as done when only the response was lost', async ({ deed, id, mutation, next }) => {
  backend.control.answer(`${mutation}Mutation`, { isDone: true, status: 504 })
  open()
  view(id)
  ;(await find(deed)).click()
  await find(next)
  expect(toasts.showErrorToast).not.toHaveBeenCalled()
})

it('shows only the profile that was opened last, and says so if there is none', async () => {
  open()
  view('bruno')
  await screen.findByText('@bruno')
  view('cleo')
  await screen.findByText('@cleo')
  await waitFor(() => expect(screen.getAllByRole('dialog')).toHaveLength(1))
  view('nobody')
  await screen.findByText('Sorry, something went wrong.')
})

it('invites somebody to a group that they are not in, which then says that the invitation is pending', async () => {
  backend.data.clubs.find(({ id }) => id === 'beacon-lighters')!.bannedIds = ['cleo']
  backend.data.clubs.find(({ id }) => id === 'first-steps')!.memberIds.push('cleo')
  open()
  view('cleo')
  ;(await find('Invite to Group')).click()
  await screen.findByRole('heading', { name: 'Invite Cleo Marchetti' })
  const findButton = async (group: string, name: string) =>
    within((await screen.findByText(group)).closest('li')!).findByRole('button', { name })
  ;(await findButton('Beacon Lighters', 'Invite')).click()
  await waitFor(() =>
    expect(toasts.showErrorToast.mock.calls).toEqual([['This user is banned from the group.']]),
  )
  ;(await findButton('Bridge Builders', 'Invite')).click()
  expect((await findButton('Bridge Builders', 'Pending')) as HTMLButtonElement).toHaveProperty(
    'disabled',
    true,
  )
  await findButton('Beacon Lighters', 'Invite')
  await findButton('First Steps', 'Member')
})

it('asks before a conversation takes the place of something that is not saved', async () => {
  open()
  const allowReload = preventReload()
  view('bruno')
  ;(await find('Message')).click()
  const discard = await find('Discard')
  expect(countReceived('CreateDMChannelMutation')).toBe(0)
  discard.click()
  await screen.findByText(/^\/messages\/channel\/./)
  allowReload()
})

it('shows what the page adds to somebody’s profile', async () => {
  open()
  view('bruno', undefined, { renderEnd: () => 'Plays on Sundays' })
  await screen.findByText('Plays on Sundays')
})
