import { screen, waitFor } from '@testing-library/react'
import { graphql } from 'react-relay'
import { MemoryRouter } from 'react-router'
import { expect, it, vi } from 'vitest'
import type { ClubCardTest_Query } from '@/__generated__/ClubCardTest_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { Address, getAddress } from '../../../testing/Address'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import ClubCard from './ClubCard'

it.each([
  ['accepts the pending invitation', 'ada', 'AcceptClubInviteMutation'],
  ['joins like anybody else if the invitation was answered before', 'greta', 'JoinClubMutation'],
])('a card from an invitation %s', async (_, recipientId, mutation) => {
  const backend = startBackend()
  backend.data.clubMembers.invites = [
    { inviteId: '1', senderId: 'bruno', recipientId, clubId: 'night-owls' },
    { inviteId: '2', senderId: 'bruno', recipientId, clubId: 'lantern-society' },
  ]
  const { user } = renderWithBackend(
    <MemoryRouter>
      <QueryView<ClubCardTest_Query>
        query={graphql`
          query ClubCardTest_Query {
            club(id: "lantern-society") {
              ...ClubCard_club
            }
          }
        `}
        variables={{}}
      >
        {({ club }) => club && <ClubCard club={club} currentUserId="ada" fromInvite />}
      </QueryView>
      <Address />
    </MemoryRouter>,
    backend,
  )
  vi.spyOn(console, 'error').mockReturnValue()
  backend.control.answer(mutation, { status: 504, isDone: true })
  // Only the response is lost: the person is in the group.
  await user.click(await screen.findByRole('button', { name: 'Join Group' }))
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Join Group' })).toBeNull())
  expect(backend.control.getReceived(mutation)).toHaveLength(1)
  expect(screen.getByText(/66 members/)).toBeTruthy()
  await user.click(screen.getByRole('button', { name: 'Lantern Society' }))
  expect(getAddress()).toBe('/clubs?clubId=lantern-society')
})
