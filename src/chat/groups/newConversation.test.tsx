import { screen, waitFor } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { beforeEach, expect, it, vi } from 'vitest'
import { entryPointTracker } from '@/core/analytics/entryPointTracker'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { FeatureFlagContext } from '@/core/flags/FeatureFlagContext'
import { TestListIds } from '@/ui/test-ids'
import { ToastContext } from '@/ui/toasts/ToastContext'
import { Address, getAddress } from '../../../testing/Address'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import MessagesPageMainContent from '../page/MessagesPageMainContent'
import './NewMessageDialog'

const MUTATION = 'CreateDMChannelMutation'
const showErrorToast = vi.fn()

beforeEach(() => {
  showErrorToast.mockClear()
  vi.spyOn(console, 'error').mockReturnValue()
})

function draw(flags: FeatureFlag[] = []) {
  const { backend, user } = renderWithBackend(
    <MemoryRouter initialEntries={['/messages']}>
      <ToastContext value={{ showErrorToast } as never}>
        <FeatureFlagContext value={{ hasFeatureFlag: (flag) => flags.includes(flag) }}>
          <MessagesPageMainContent />
        </FeatureFlagContext>
      </ToastContext>
      <Address />
    </MemoryRouter>,
  )
  const tap = async (name: string, role = 'button') =>
    user.click((await screen.findAllByRole(role, { name }))[0]!)
  const choose = async (...names: string[]) => {
    await tap('New Message')
    for (const name of names) await tap(name, 'checkbox')
  }
  return {
    backend,
    tap,
    choose,
    async beginGroup() {
      await choose('Bruno Okafor', 'Greta Novak')
      await tap('Create')
    },
    getGroups: () =>
      backend.data.chat.channels
        .filter(({ name, memberIds }) => !name && memberIds.toSorted().join() === 'ada,bruno,greta')
        .map(({ id }) => `/messages/channel/${id}`),
  }
}

it.each([
  { who: 'one friend', names: ['Greta Novak'], title: 'Greta Novak' },
  { who: 'several', names: ['Greta Novak', 'Bruno Okafor'], title: 'Greta Novak, Bruno Okafor' },
])('begins a conversation with $who, which comes first in the list', async ({ names, title }) => {
  const { backend, choose, tap } = draw()
  await choose(...names)
  await tap('Create')
  await waitFor(() => expect(getAddress()).toMatch(/^\/messages\/channel\/./))
  expect(getAddress()).toBe(`/messages/channel/${backend.data.chat.channels[0]!.id}`)
  expect(entryPointTracker.getLatestEntryPoint()).toBe('messages-create-dm')
  expect(screen.getAllByText(/^(Greta|Bruno)/)[0]!.textContent).toBe(title)
})

it.each([
  { code: 102, text: 'Maximum members reached for this group' },
  { code: 105, text: "Someone you chose isn't accepting message requests right now." },
  { code: 0, text: 'Sorry, something went wrong. Please try again.' },
])('says why it cannot begin one ($code), and keeps the choice', async ({ code, text }) => {
  const { backend, choose, tap } = draw()
  await choose('Bruno Okafor', 'Greta Novak')
  backend.control.answer(MUTATION, { errors: [{ message: 'No', extensions: { code } }] })
  await tap('Create')
  await waitFor(() => expect(showErrorToast.mock.calls).toEqual([[text]]))
  expect(getAddress()).toBe('/messages')
  await tap('Create')
  await waitFor(() => expect(getAddress()).toMatch(/^\/messages\/channel\/./))
})

it('creates no second group after a lost answer, even if the dialog was closed in the meantime', async () => {
  const { backend, beginGroup, tap, getGroups } = draw()
  backend.control.answer(MUTATION, { isDone: true, status: 504 })
  await beginGroup()
  await waitFor(() => expect(showErrorToast).toHaveBeenCalled())
  await tap('Close')
  await beginGroup()
  await waitFor(() => expect(getGroups()).toEqual([getAddress()]))
  // Somebody who has seen the first group wants another one.
  await beginGroup()
  await waitFor(() => expect(getGroups()).toHaveLength(2))
})

it('creates one group for somebody who goes back without waiting for the answer', async () => {
  const { backend, beginGroup, tap, getGroups } = draw()
  const answer = backend.control.hold(MUTATION)
  await beginGroup()
  await waitFor(() => expect(backend.control.getReceived(MUTATION)).toHaveLength(1))
  await tap('Close')
  await beginGroup()
  answer()
  await waitFor(() => expect(getGroups()).toEqual([getAddress()]))
})

it('stays where the person is if they have closed the dialog before the answer', async () => {
  const { backend, beginGroup, tap } = draw()
  const answer = backend.control.hold(MUTATION)
  await beginGroup()
  await waitFor(() => expect(backend.control.getReceived(MUTATION)).toHaveLength(1))
  await tap('Close')
  answer()
  await screen.findByText('Bruno Okafor, Greta Novak')
  expect(getAddress()).toBe('/messages')
})

it.each([
  { flags: [], names: ['Bruno Okafor', 'Greta Novak', 'Ivo Petrov'] },
  {
    flags: [FeatureFlag.DM_PENDING_FRIENDS],
    names: ['Bruno Okafor', 'Greta Novak', 'Ivo Petrov', 'Pilar Ortega'],
  },
])(
  'offers friends who use the app, and with $flags those who have not answered yet',
  async ({ flags, names }) => {
    const { backend, choose, tap } = draw(flags)
    backend.control.answer('UserFriendListFetcher_Query', { status: 500 })
    await choose()
    await tap('Retry')
    await screen.findAllByRole('checkbox')
    const rows = document.querySelectorAll(`[data-test-list-id=${TestListIds.UserDetailsId}]`)
    expect([...rows].map(({ textContent }) => textContent)).toEqual(names)
  },
)
