import { screen } from '@testing-library/react'
import { graphql } from 'react-relay'
import { expect, it, vi } from 'vitest'
import type { BlockedUserProviderTest_Query } from '@/__generated__/BlockedUserProviderTest_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { ConnectedToGateway } from '@/core/realtime/ConnectedToGateway.testing'
import { sendMutation } from '../../../backend/graphql/sendMutation'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { untilSubscribed } from '../../../testing/untilSubscribed'
import { useBlockedUsers } from './BlockedUserContext'
import { BlockedUserProvider } from './BlockedUserProvider'

function BlockedBy() {
  const { hasUserBlockedMe, isUserBlocked } = useBlockedUsers()
  const people = ['bruno', 'farid', 'greta']
  return (
    <>
      <p>{`Blocked by: ${people.filter(hasUserBlockedMe).join()}`}</p>
      <p>{`Blocked: ${people.filter(isUserBlocked).join()}`}</p>
    </>
  )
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

it('learns at once who has blocked the person, even several at a time or after lost pushes', async () => {
  vi.spyOn(console, 'info').mockReturnValue()
  const { backend } = renderWithBackend(<App />)
  await untilSubscribed(backend)
  const block = (blocker: string, blockedIds: string[]) =>
    backend.control.changePerson(blocker, { blockedIds })
  const countQuestions = () => backend.control.getReceived('UserBlockedMessageHandler_Query').length
  const find = (text: string) => screen.findByText(text, {}, { timeout: 4000 })

  block('bruno', ['greta'])
  block('bruno', ['ada'])
  await find('Blocked by: bruno')
  block('farid', ['ada'])
  block('greta', ['ada'])
  await find('Blocked by: bruno,farid,greta')
  expect(countQuestions()).toBe(2)

  backend.control.disturbConnections({ isSilent: true })
  block('bruno', [])
  backend.control.disturbConnections({ close: true })
  await find('Blocked by: farid,greta')
})

it('knows whom the person has just blocked on another device', async () => {
  vi.spyOn(console, 'info').mockReturnValue()
  const { backend } = renderWithBackend(<App />)
  await untilSubscribed(backend)
  await sendMutation(backend, 'ada', 'blockUser', { userId: 'greta' })
  await screen.findByText('Blocked: greta')
})
