import { screen, waitFor } from '@testing-library/react'
import { expect, it } from 'vitest'
import { ConnectedToGateway } from '@/core/realtime/ConnectedToGateway.testing'
import { topicOfClub } from '../../../backend/clubs/Club'
import { publishClubChange } from '../../../backend/clubs/publishClubChange'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { untilSubscribed } from '../../../testing/untilSubscribed'
import ClubUserProfileFetcher from './ClubUserProfileFetcher'

const ALL = ['Make Admin', 'Make Chat Moderator', 'Ban from Group']

it.each([
  { who: 'its owner, on a member', role: 'Owner', userId: 'bruno', rows: ALL },
  { who: 'its owner, on somebody who has left', role: 'Owner', userId: 'cleo', rows: ['Ban from Group'] },
  {
    who: 'an admin, on a chat moderator',
    role: 'Admin',
    userId: 'nils-berg',
    rows: ALL.with(1, 'Remove as Chat Moderator'),
  },
  { who: 'an admin, on the owner', role: 'Admin', userId: 'bruno', rows: undefined },
  { who: 'a chat moderator, on a member', role: 'Chat Moderator', userId: 'karim-ibrahim', rows: undefined },
  {
    who: 'a super admin, on themselves',
    role: 'Admin',
    isSuperAdmin: true,
    userId: 'ada',
    rows: ALL.with(0, 'Remove as Admin'),
  },
])('offers in a profile what a group allows $who', async ({ role, userId, isSuperAdmin = false, rows }) => {
  const backend = startBackend()
  backend.control.changePerson('ada', { isSuperAdmin })
  const clubId = role === 'Owner' ? 'riverside-raiders' : 'harbour-hunters'
  if (role === 'Admin') backend.data.clubs.find(({ id }) => id === clubId)!.roles.set('ada', role)
  renderWithBackend(<ClubUserProfileFetcher userId={userId} clubId={clubId} />, backend)
  await waitFor(() => expect(backend.control.getReceived('ClubUserProfileFetcher_Query')).toHaveLength(1))
  if (rows) await screen.findByRole('group')
  expect(screen.queryAllByRole('button').map(({ textContent }) => textContent)).toEqual(rows ?? [])
})

it('no longer offers the ban once somebody is banned', async () => {
  const { user } = renderWithBackend(<ClubUserProfileFetcher userId="bruno" clubId="riverside-raiders" />)
  await user.click(await screen.findByRole('button', { name: 'Ban from Group' }))
  await user.click(await screen.findByRole('button', { name: 'Confirm' }))
  await waitFor(() => expect(screen.queryByRole('group')).toBeNull())
})

it('still offers the ban when somebody leaves while their profile is open', async () => {
  const backend = startBackend()
  const club = backend.data.clubs.find(({ id }) => id === 'riverside-raiders')!
  renderWithBackend(
    <ConnectedToGateway>
      <ClubUserProfileFetcher userId="bruno" clubId={club.id} />
    </ConnectedToGateway>,
    backend,
  )
  await screen.findByRole('button', { name: 'Make Admin' })
  await untilSubscribed(backend, topicOfClub(club))
  club.memberIds = club.memberIds.filter((id) => id !== 'bruno')
  publishClubChange(backend.data, club)
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Make Admin' })).toBeNull())
  expect(screen.getByRole('button', { name: 'Ban from Group' })).toBeTruthy()
})
