import { screen } from '@testing-library/react'
import { commitLocalUpdate, fetchQuery, graphql, useRelayEnvironment } from 'react-relay'
import { expect, it } from 'vitest'
import type { keepListsTest_forward_Query } from '@/__generated__/keepListsTest_forward_Query.graphql'
import type { keepListsTest_me$key } from '@/__generated__/keepListsTest_me.graphql'
import type { keepListsTest_Query } from '@/__generated__/keepListsTest_Query.graphql'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { QueryView } from './QueryView'
import { useRefresh } from './QueryViewContext'
import { useFragmentData } from './useFragmentData'

function Channels({ me }: { me: keepListsTest_me$key }) {
  const environment = useRelayEnvironment()
  const refresh = useRefresh()
  const { dmChannelsConnection } = useFragmentData(
    graphql`
      fragment keepListsTest_me on User {
        dmChannelsConnection(first: $first, after: $after) @connection(key: "keepLists_dmChannelsConnection") {
          edges {
            cursor
            node {
              name
            }
          }
        }
      }
    `,
    me,
  )
  const edges = dmChannelsConnection?.edges ?? []
  const loadMore = () =>
    fetchQuery<keepListsTest_forward_Query>(
      environment,
      graphql`
        query keepListsTest_forward_Query($first: Int!, $after: String) {
          me {
            ...keepListsTest_me
          }
        }
      `,
      { first: 2, after: edges.at(-1)?.cursor },
    ).toPromise()
  const leaveHole = () =>
    commitLocalUpdate(environment, (store) => void store.get('a')?.setValue(undefined, 'name'))
  return (
    <>
      <h1>{edges.map(({ node }) => node.name).join(', ')}</h1>
      <button type="button" onClick={loadMore}>
        More
      </button>
      <button type="button" onClick={leaveHole}>
        Leave a hole
      </button>
      <button type="button" onClick={refresh}>
        Refresh
      </button>
    </>
  )
}

it('a list keeps the pages that it has while holes are filled, and begins anew when it is refreshed', async () => {
  const backend = startBackend()
  const { chat } = backend.data
  chat.channels = ['Ants', 'Bees', 'Cats', 'Dogs', 'Eels'].map((name) => ({
    id: name.charAt(0).toLowerCase(),
    name,
    photoId: null,
    memberIds: ['ada'],
  }))
  const { user } = renderWithBackend(
    <QueryView<keepListsTest_Query>
      query={graphql`
        query keepListsTest_Query($first: Int!, $after: String) {
          me {
            ...keepListsTest_me
          }
        }
      `}
      variables={{ first: 2 }}
    >
      {({ me }) => <Channels me={me!} />}
    </QueryView>,
    backend,
  )
  await screen.findByText('Ants, Bees')
  await user.click(screen.getByText('More'))
  await screen.findByText('Ants, Bees, Cats, Dogs')
  chat.channels[0]!.name = 'Apes'
  await user.click(screen.getByText('Leave a hole'))
  await screen.findByText('Apes, Bees, Cats, Dogs')
  await user.click(screen.getByText('Refresh'))
  expect(await screen.findByText('Apes, Bees')).toBeTruthy()
})
