import { screen, waitFor } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import type { Backend } from '../../../backend/createBackend'
import { sendMutation } from '../../../backend/graphql/sendMutation'
import { getAddress } from '../../../testing/Address'
import { startBackend } from '../../../testing/startBackend'
import { tap } from '../../../testing/tap'
import { untilSubscribed } from '../../../testing/untilSubscribed'
import { openNotifications } from '../page/openNotifications.testing'

const CLUB = 'lantern-society'

beforeEach(() => {
  vi.spyOn(console, 'info').mockReturnValue()
  vi.spyOn(console, 'error').mockReturnValue()
})

const findClub = ({ data }: Backend) => data.clubs.find(({ id }) => id === CLUB)!
const isMember = (backend: Backend) => findClub(backend).memberIds.includes('ada')

/** Bruno invites Ada, who has no other notifications. */
async function invite(backend = startBackend()) {
  backend.data.notifications.get('ada').received = []
  findClub(backend).memberIds.push('bruno')
  await sendMutation(backend, 'bruno', 'inviteToClub', {
    clubId: CLUB,
    recipientId: 'ada',
    viaDirectMessage: false,
  })
  return backend
}

it('adds people who accept to the group, which the row leads to from then on', async () => {
  const { backend, user } = openNotifications(await invite())
  await tap(/^Accept/)
  await screen.findByText('Accepted')
  expect(isMember(backend)).toBe(true)
  expect(getAddress()).toBe('/notifications')
  await user.click(screen.getByText('Lantern Society'))
  expect(getAddress()).toBe(`/clubs?clubId=${CLUB}`)
})

it('does not add people who ignore the invitation, and lets them be invited again', async () => {
  const { backend } = openNotifications(await invite())
  await tap(/^Ignore/)
  await screen.findByText('Ignored')
  expect(isMember(backend)).toBe(false)
  await invite(backend)
  expect(backend.data.notifications.get('ada').received[0]!.metadata.status).toBeUndefined()
})

it('tells people who have since been banned, and lets them ignore the invitation', async () => {
  const { backend, showErrorToast } = openNotifications(await invite())
  const accept = await screen.findByRole('button', { name: /^Accept/ })
  findClub(backend).bannedIds.push('ada')
  accept.click()
  await screen.findByText('You have been banned from this group')
  await tap('Confirm')
  await screen.findByText('Ignored')
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  const [accepted] = backend.control.getReceived('AcceptClubInviteMutation')
  const [ignored] = backend.control.getReceived('IgnoreClubInviteMutation')
  expect(ignored!.variables).toEqual(accepted!.variables)
  expect(showErrorToast).not.toHaveBeenCalled()
})

const GENERAL = 'Sorry, something went wrong. Please try again.'
const FULL = { errors: [{ message: 'This urban group is full.', extensions: { display: true } }] }

it.each([
  [/^Accept/, 'AcceptClubInviteMutation', { status: 500 }, GENERAL],
  [/^Accept/, 'AcceptClubInviteMutation', FULL, 'This urban group is full.'],
  [/^Ignore/, 'IgnoreClubInviteMutation', { status: 500 }, GENERAL],
])('after a tap on %s, says so if %s fails with %j', async (button, operation, answer, text) => {
  const { backend, showErrorToast } = openNotifications(await invite())
  backend.control.answer(operation, answer)
  await tap(button)
  await waitFor(() => expect(showErrorToast).toHaveBeenCalledWith(text))
  expect(screen.queryByRole('dialog')).toBeNull()
  expect(screen.getByRole('button', { name: /^Accept/ })).toBeTruthy()
})

it.each([
  ['AcceptClubInviteMutation', /^Accept/, 'Accepted'],
  ['IgnoreClubInviteMutation', /^Ignore/, 'Ignored'],
])('shows an answer even though the response to %s was lost', async (operation, button, answer) => {
  const { backend, showErrorToast } = openNotifications(await invite())
  await untilSubscribed(backend)
  backend.control.answer(operation, { isDone: true, status: 504 })
  await tap(button)
  await screen.findByText(answer, {}, { timeout: 4000 })
  expect(showErrorToast).not.toHaveBeenCalled()
})

it('says that an invitation to a deleted group is no longer open', async () => {
  const backend = await invite()
  findClub(backend).creatorId = 'bruno'
  await sendMutation(backend, 'bruno', 'deleteClub', { clubId: CLUB }, 'me { id }')
  openNotifications(backend)
  await screen.findByText(/no longer valid/)
  expect(screen.queryByRole('button', { name: /^Accept/ })).toBeNull()
})
