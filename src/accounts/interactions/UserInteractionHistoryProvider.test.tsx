import { act, screen } from '@testing-library/react'
import { graphql } from 'react-relay'
import { expect, it, vi } from 'vitest'
import type { UserInteractionHistoryProviderTest_Query } from '@/__generated__/UserInteractionHistoryProviderTest_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { joinInteractionKey } from './InteractionHistoryKey'
import { type UserInteraction, useUserInteraction } from './UserInteractionContext'
import { UserInteractionHistoryProvider } from './UserInteractionHistoryProvider'

const KEY = joinInteractionKey('realityChannelVisited', '7')

let interaction: UserInteraction

function Hint() {
  interaction = useUserInteraction()
  return <p>{interaction.hasSeen(KEY) ? 'Seen' : 'New'}</p>
}

const App = () => (
  <QueryView<UserInteractionHistoryProviderTest_Query>
    query={graphql`
      query UserInteractionHistoryProviderTest_Query {
        me {
          ...UserInteractionHistoryProvider_me
        }
      }
    `}
    variables={{}}
  >
    {({ me }) =>
      me && (
        <UserInteractionHistoryProvider me={me}>
          <Hint />
        </UserInteractionHistoryProvider>
      )
    }
  </QueryView>
)

it('remembers in the account what a person has seen, and sends it again only with `force`', async () => {
  const { backend } = renderWithBackend(<App />)
  await screen.findByText('New')
  const countSent = () => backend.control.getReceived('UpdateInteractionHistoryMutation').length

  const start = Date.now()
  await act(() => interaction.markInteraction(KEY))
  expect(screen.getByText('Seen')).toBeTruthy()
  const ada = backend.data.accounts.people.find(({ id }) => id === 'ada')!
  expect(ada.interactionHistory[KEY]).toBeGreaterThanOrEqual(start)

  await act(() => interaction.markInteraction(KEY))
  expect(countSent()).toBe(1)
  await act(() => interaction.markInteraction(KEY, true))
  expect(countSent()).toBe(2)
})

it('an interaction that can’t be saved counts as unseen, and is only reported', async () => {
  const complain = vi.spyOn(console, 'error').mockReturnValue()
  const { backend } = renderWithBackend(<App />)
  await screen.findByText('New')
  backend.control.answer('UpdateInteractionHistoryMutation', { errors: [{ message: 'Busy' }] })
  await act(() => interaction.markInteraction(KEY))
  expect(screen.getByText('New')).toBeTruthy()
  expect(complain).toHaveBeenCalled()
})
