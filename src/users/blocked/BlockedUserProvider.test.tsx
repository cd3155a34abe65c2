import { screen, waitFor } from '@testing-library/react'
import { graphql } from 'react-relay'
import { expect, it, vi } from 'vitest'
import type { BlockedUserProviderTest_Query } from '@/__generated__/BlockedUserProviderTest_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { ConnectedToGateway } from '@/core/realtime/ConnectedToGateway.testing'
import { TimeMs } from '@/core/time/TimeMs'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { useBlockedUsers } from './BlockedUserContext'
import { BlockedUserProvider } from './BlockedUserProvider'

function BlockedBy() {
  const { hasUserBlockedMe } = useBlockedUsers()
  return <p>{`Blocked by: ${['bruno', 'farid', 'greta'].filter(hasUserBlockedMe).join()}`}</p>
}

const App = () => (
  <ConnectedToGateway>
    <QueryView<BlockedUserProviderTest_Query>
      query={graphql`
        query BlockedUserProviderTest_Query {
          me {
            ...BlockedUserProvider_me
          }
        }
      `}
      variables={{}}
    >
      {({ me }) => (
        <BlockedUserProvider me={me!}>
          <BlockedBy />
        </BlockedUserProvider>
      )}
    </QueryView>
  </ConnectedToGateway>
)

it('who has blocked the person is known at once; of many such news in a row the first counts', async () => {
  vi.spyOn(console, 'info').mockReturnValue()
  const { backend } = renderWithBackend(<App />)
  await waitFor(() => expect(backend.control.receivedFrames).toHaveLength(2))
  const block = (blocker: string, blockedIds: string[]) =>
    backend.control.changePerson(blocker, { blockedIds })
  const countQuestions = () => backend.control.getReceived('UserBlockedMessageHandler_Query').length
  const now = vi.spyOn(Date, 'now').mockReturnValue(TimeMs.DAY)
  const pass = (seconds: number) => now.mockReturnValue(Date.now() + seconds * TimeMs.SECOND)

  block('bruno', ['greta'])
  block('bruno', ['ada'])
  expect(await screen.findByText('Blocked by: bruno')).toBeTruthy()
  pass(8)
  block('farid', ['ada'])
  pass(8)
  block('greta', ['ada'])
  pass(11)
  // The answer of a moment ago would do for any other question.
  block('bruno', [])
  expect(await screen.findByText('Blocked by: farid,greta')).toBeTruthy()
  expect(countQuestions()).toBe(2)
  now.mockRestore()
})
