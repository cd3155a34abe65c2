import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { findCreatedClub_Query } from '@/__generated__/findCreatedClub_Query.graphql'
import { appendNode } from '@/core/graphql/connectionNodes'
import { fetchData } from '@/core/graphql/fetchData'
import { getMyClubsId } from '../current/getMyClubsId'

/** More groups than anybody is in. */
const ALL = 1000

/**
 * Finds the group that somebody has created under one of these names although the response was lost, and adds it to
 * their list as the response would have done. It is not in `knownIds`. As those may not be all the groups that they
 * were in before, it also has to be one that nobody has joined yet.
 */
export async function findCreatedClub(
  environment: Environment,
  names: readonly string[],
  knownIds: readonly string[],
): Promise<string | undefined> {
  const { me } = await fetchData<findCreatedClub_Query>(
    environment,
    graphql`
      query findCreatedClub_Query($first: Int!) {
        me {
          id
          memberOf(first: $first) {
            edges {
              node {
                id
                name
                creator {
                  id
                }
                members {
                  totalCount
                }
                amIMember
                ...ClubListForLayoutV2_clubs
              }
            }
          }
        }
      }
    `,
    { first: ALL },
  )
  const created = me?.memberOf?.edges.find(
    ({ node: { id, name, creator, members } }) =>
      creator?.id === me.id && names.includes(name) && members?.totalCount === 1 && !knownIds.includes(id),
  )
  if (!me || !created) return
  appendNode(environment, getMyClubsId(me.id), created.node.id, 'ClubEdge')
  return created.node.id
}
