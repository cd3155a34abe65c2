import { fireEvent, screen } from '@testing-library/react'
import { graphql, useRelayEnvironment } from 'react-relay'
import { commitLocalUpdate, type Environment } from 'relay-runtime'
import { expect, it, vi } from 'vitest'
import type { GraphQLEnvironmentProviderTest_Query } from '@/__generated__/GraphQLEnvironmentProviderTest_Query.graphql'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { signIn } from '../../../testing/startBackend'
import { TrackClientActionMutation } from '../analytics/TrackClientActionMutation'
import { delay } from '../time/timeout'
import { useRenewEnvironment } from './GraphQLEnvironmentProvider'
import { QueryView } from './QueryView'
import { useRefresh } from './QueryViewContext'

function Name({ name }: { name: string | null | undefined }) {
  const refresh = useRefresh()
  return (
    <button type="button" onClick={() => refresh()}>
      {name}
    </button>
  )
}

let environment: Environment

function Page() {
  const renew = useRenewEnvironment()
  environment = useRelayEnvironment()
  return (
    <>
      <QueryView<GraphQLEnvironmentProviderTest_Query>
        query={graphql`
          query GraphQLEnvironmentProviderTest_Query {
            me {
              displayName
            }
          }
        `}
        variables={{}}
        fetchPolicy="store-and-network"
        keepsData
      >
        {({ me }) => <Name name={me?.displayName} />}
      </QueryView>
      <button type="button" onClick={renew}>
        Log out
      </button>
    </>
  )
}

it('shows a person who signs in right after another nothing of theirs', async () => {
  const { user, backend } = renderWithBackend(<Page />)
  const seen = new Set<string | null>()
  new MutationObserver(() => seen.add(document.body.textContent)).observe(document.body, {
    childList: true,
    characterData: true,
    subtree: true,
  })
  const ada = await screen.findByText('Ada Fernsby')
  // Ada's page is refreshed, and the response is late.
  const release = backend.control.hold('GraphQLEnvironmentProviderTest_Query')
  await user.click(ada)
  await vi.waitFor(() => expect(backend.control.received).toHaveLength(2))

  seen.clear()
  signIn(backend, 'bruno')
  await user.click(screen.getByText('Log out'))
  expect(screen.queryByText('Ada Fernsby')).toBeNull()
  expect(await screen.findByText('Bruno Okafor')).toBeTruthy()
  release()
  await delay(40)
  expect([...seen].join()).not.toContain('Ada')
  expect(backend.control.received).toHaveLength(3)
})

it('does nothing that the last person started in the name of the next', async () => {
  const { backend } = renderWithBackend(<Page />)
  await screen.findByText('Ada Fernsby')
  const former = environment
  // Ada's page lacks data of the person that it shows by then, and is about to send its query again.
  commitLocalUpdate(
    former,
    (store) => void store.getRoot().setLinkedRecord(store.create('cleo', 'User'), 'me'),
  )
  signIn(backend, 'bruno')
  fireEvent.click(screen.getByText('Log out'))
  expect(await screen.findByText('Bruno Okafor')).toBeTruthy()
  expect(backend.control.received).toHaveLength(2)
  const action = { actionType: 'SendPhoto', jsonPayload: {} }
  await expect(TrackClientActionMutation.commit(former, action)).rejects.toBeTruthy()
  await TrackClientActionMutation.commit(environment, action)
  expect(backend.data.analytics).toMatchObject([{ personId: 'bruno' }])
})
