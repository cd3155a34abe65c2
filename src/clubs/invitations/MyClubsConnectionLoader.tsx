import type { ReactNode } from 'react'
import { graphql } from 'react-relay'
import type {
  MyClubsConnectionLoaderQuery,
  MyClubsConnectionLoaderQuery$data,
} from '@/__generated__/MyClubsConnectionLoaderQuery.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { type PagedItems, PagedList } from '@/ui/lists/PagedList'

type MyClubs = NonNullable<NonNullable<MyClubsConnectionLoaderQuery$data['me']>['memberOf']>
export type MyClub = MyClubs['edges'][number]['node']

interface Props {
  children: (list: PagedItems<MyClub>) => ReactNode
}

/** The person's own groups, page by page. */
export const MyClubsConnectionLoader = ({ children }: Props) => (
  <QueryView<MyClubsConnectionLoaderQuery>
    query={graphql`
      query MyClubsConnectionLoaderQuery($first: Int!, $after: String) {
        me {
          memberOf(first: $first, after: $after) @connection(key: "MyClubsConnectionLoader_memberOf") {
            edges {
              node {
                id
                game
                name
                avatarUrl
                amIMember
                createdByCommunityAmbassador
                badgeGrants
              }
            }
          }
        }
      }
    `}
    variables={{ first: 50 }}
  >
    {({ me }) => (
      <PagedList connection={me?.memberOf}>
        {({ connectionItems, ...list }) =>
          // Leaves out groups that the person has just left or lost.
          children({ ...list, connectionItems: connectionItems.filter(({ amIMember }) => amIMember) })
        }
      </PagedList>
    )}
  </QueryView>
)
