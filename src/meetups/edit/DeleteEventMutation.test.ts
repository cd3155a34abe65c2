import { graphql } from 'react-relay'
import { createOperationDescriptor, getRequest } from 'relay-runtime'
import { expect, it, vi } from 'vitest'
import type { DeleteEventMutationTest_Query } from '@/__generated__/DeleteEventMutationTest_Query.graphql'
import { getActiveFeedId } from '@/clubs/feed/getActiveFeedId'
import { prependNode } from '@/core/graphql/connectionNodes'
import { createGraphQLEnvironment } from '@/core/graphql/createGraphQLEnvironment'
import { fetchData } from '@/core/graphql/fetchData'
import { startBackend } from '../../../testing/startBackend'
import { DeleteEventMutation } from './DeleteEventMutation'

const CLUB = 'riverside-raiders'
const QUERY = graphql`
  query DeleteEventMutationTest_Query {
    club(id: "riverside-raiders") {
      activeFeed(first: 20) @connection(key: "ClubActivityFeedActiveConnectionLoader_activeFeed") {
        edges {
          node {
            ... on Event {
              id
            }
          }
        }
      }
    }
  }
`

it('leaves no gap in the group’s list, even if a late response to its creation puts the meetup back', async () => {
  startBackend()
  const environment = createGraphQLEnvironment('graphql')
  const { club } = await fetchData<DeleteEventMutationTest_Query>(environment, QUERY, {})
  const [{ node }, ...others] = club!.activeFeed.edges as [{ node: { id: string } }]
  await DeleteEventMutation.commit(environment, { clubId: CLUB, eventId: node.id })
  prependNode(environment, getActiveFeedId(CLUB), node.id, 'StoryEdge')
  await vi.waitFor(() => expect(environment.getStore().getSource().get(node.id)).toBeNull())
  const { data } = environment.lookup(createOperationDescriptor(getRequest(QUERY), {}).fragment)
  expect((data as DeleteEventMutationTest_Query['response']).club!.activeFeed.edges).toMatchObject(others)
})
