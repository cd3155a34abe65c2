import { screen, waitFor, within } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { FeatureFlagContext } from '@/core/flags/FeatureFlagContext'
import { ToastContext } from '@/ui/toasts/ToastContext'
import { Address, getAddress } from '../../../testing/Address'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { typeText } from '../../../testing/typeText'
import ClubInvitePane from './ClubInvitePane'

const RAIDERS = 'riverside-raiders'
const FRIENDS = ['greta', 'ivo', 'cleo', 'farid', 'lena', 'pilar', 'wanda', 'maya-berg']
const INVITE = 'InviteToClubMutation'
const SORRY = 'Sorry, something went wrong. Please try again.'
const toasts = {
  showErrorToast: vi.fn(),
  showSuccessToast: vi.fn(),
  showFeedbackToast: vi.fn(),
  showMessageToast: vi.fn(),
}
const close = vi.fn()

beforeAll(() => import('@/chat/share/ShareExperiencePage'))

let backend: ReturnType<typeof startBackend>
beforeEach(() => {
  vi.clearAllMocks()
  vi.spyOn(console, 'error').mockReturnValue()
  backend = startBackend()
  backend.control.changePerson('ada', { friendIds: FRIENDS })
})

function open({ clubId = RAIDERS, hasFlag = false } = {}) {
  const { user } = renderWithBackend(
    <MemoryRouter>
      <ToastContext value={toasts}>
        <FeatureFlagContext value={{ hasFeatureFlag: () => hasFlag }}>
          <ClubInvitePane clubId={clubId} close={close} />
          <Address />
        </FeatureFlagContext>
      </ToastContext>
    </MemoryRouter>,
    backend,
  )
  const tick = async (name: string) => user.click((await screen.findAllByRole('checkbox', { name }))[0]!)
  const send = () => user.click(screen.getByRole('button', { name: 'Invite' }))
  return { user, tick, send }
}
const countInvitations = (channelId: string) =>
  backend.data.messages.get(channelId).filter(({ messageType }) => messageType === 'club-invitation').length
const getInvited = () =>
  backend.data.clubMembers.invites
    .filter(({ senderId }) => senderId === 'ada')
    .map(({ recipientId }) => recipientId)

it('invites the people who are ticked, but nobody twice', async () => {
  const invite = { senderId: 'ada', recipientId: 'ivo' }
  backend.data.clubMembers.invites.push({ ...invite, inviteId: '1', clubId: RAIDERS })
  backend.data.clubMembers.invites.push({
    ...invite,
    recipientId: 'cleo',
    inviteId: '2',
    clubId: 'night-owls',
  })
  const { tick, send } = open()
  const row = (await screen.findByText('Ivo Petrov')).closest('li')!
  within(row).getByText('Invited')
  await tick('Ivo Petrov')
  expect((screen.getByRole('button', { name: 'Invite' }) as HTMLButtonElement).disabled).toBe(true)

  typeText('CLE')
  await waitFor(() => expect(screen.queryByText('Ivo Petrov')).toBeNull())
  await tick('Cleo Marchetti')
  typeText('')
  await tick('Greta Novak')
  // One of the two invitations fails, which nobody is told.
  backend.control.answer(INVITE, { status: 500 })
  await send()
  await waitFor(() => expect(close).toHaveBeenCalledOnce())
  expect(getInvited()).toHaveLength(3)
  expect(toasts.showErrorToast).not.toHaveBeenCalled()
})

it.each([
  ['that all fail are reported, and each arrives once after another tap', { status: 500 }, 2],
  ['count as sent if only the responses were lost', { status: 504, isDone: true }, 1],
])('invitations %s', async (_, answer, taps) => {
  const { tick, send } = open()
  await tick('Greta Novak')
  await tick('Ivo Petrov')
  backend.control.answer(INVITE, { ...answer, times: 2 })
  await send()
  if (taps > 1) {
    await waitFor(() => expect(toasts.showErrorToast.mock.calls).toEqual([[SORRY, true]]))
    expect(close).not.toHaveBeenCalled()
    await send()
  }
  await waitFor(() => expect(close).toHaveBeenCalledOnce())
  expect(backend.control.getReceived(INVITE)).toHaveLength(2 * taps)
  expect(getInvited().sort()).toEqual(['greta', 'ivo'])
  // The conversation with each of them has just moved to the top.
  const [one, other] = backend.data.chat.channels
  expect([countInvitations(one!.id), countInvitations(other!.id)]).toEqual([1, 1])
})

it('lets nobody tick more than ten people', async () => {
  backend.data.clubs.find(({ id }) => id === RAIDERS)!.otherMembers = 0
  const crowd = backend.data.accounts.crowd.slice(0, 12)
  backend.control.changePerson('ada', { friendIds: crowd.map(({ id }) => id) })
  const { user } = open()
  const rows = (await screen.findAllByRole('listitem')).map((row) => within(row).getAllByRole('checkbox')[0]!)
  for (const row of rows) await user.click(row)
  expect(rows.filter((row) => row.getAttribute('aria-checked') === 'true')).toHaveLength(10)
  expect(toasts.showFeedbackToast.mock.calls).toEqual([['Please choose up to 10 people.', 'ban']])
})

it('invites a channel of another group once, and goes there', async () => {
  const { user, tick, send } = open({ hasFlag: true })
  await user.click(await screen.findByRole('button', { name: 'Portal Keepers' }))
  expect(screen.queryByRole('button', { name: 'Riverside Raiders' })).toBeNull()
  await tick('General')
  await screen.findByText('General selected')
  backend.control.answer('InviteGroupToClubMutation', { status: 504, isDone: true })
  await send()
  await waitFor(() => expect(toasts.showErrorToast).toHaveBeenCalledWith(SORRY, true))
  await send()
  await waitFor(() => expect(getAddress()).toBe('/clubs/portal-keepers/portal-keepers-general'))
  expect(close).toHaveBeenCalledOnce()
  expect(countInvitations('portal-keepers-general')).toBe(1)
})

it('offers neither other groups nor a link for a private group', async () => {
  open({ clubId: 'night-owls', hasFlag: true })
  await screen.findByText('Cleo Marchetti')
  const buttons = screen.getAllByRole('button')
  expect(buttons.map((button) => button.getAttribute('aria-label') ?? button.textContent)).toEqual([
    'Close',
    'Invite',
  ])
})
