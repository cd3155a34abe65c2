import { graphql } from 'react-relay'
import type { BannedClubMembersConnectionLoaderQuery } from '@/__generated__/BannedClubMembersConnectionLoaderQuery.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { PagedList } from '@/ui/lists/PagedList'
import { BannedClubMembers } from './BannedClubMembers'

/** The people whom a club has banned, page by page. */
export const BannedClubMembersConnectionLoader = ({ clubId }: { clubId: string }) => (
  <QueryView<BannedClubMembersConnectionLoaderQuery>
    query={graphql`
      query BannedClubMembersConnectionLoaderQuery($first: Int!, $after: String, $clubId: ID!) {
        club(id: $clubId) {
          ...BannedClubMembers_club
          bannedUsers(first: $first, after: $after)
            @connection(key: "BannedClubMembersConnectionLoader_bannedUsers") {
            edges {
              node {
                ...BannedClubMembers_user
              }
            }
          }
        }
      }
    `}
    variables={{ first: 30, clubId }}
    fetchPolicy="store-and-network"
  >
    {({ club }) =>
      club && (
        <PagedList connection={club.bannedUsers}>
          {({ connectionItems, renderListViewport }) =>
            renderListViewport(<BannedClubMembers club={club} users={connectionItems} />)
          }
        </PagedList>
      )
    }
  </QueryView>
)
