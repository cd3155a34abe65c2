import type { ReactNode } from 'react'
import { graphql } from 'react-relay'
import type { ClubMembers_club$key } from '@/__generated__/ClubMembers_club.graphql'
import type { ClubMembers_me$key } from '@/__generated__/ClubMembers_me.graphql'
import type {
  ClubMembersConnectionLoader_members$data,
  ClubMembersConnectionLoader_members$key,
} from '@/__generated__/ClubMembersConnectionLoader_members.graphql'
import type { ClubMembersConnectionLoaderQuery } from '@/__generated__/ClubMembersConnectionLoaderQuery.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import type { QueryOptions } from '@/core/graphql/useQueryState'
import { type PagedItems, PagedList } from '@/ui/lists/PagedList'
import { orderMembers } from './orderMembers'

export type ClubMember = ClubMembersConnectionLoader_members$data[number]

export interface MemberList extends PagedItems<ClubMember> {
  /** The number of members on all pages, including those that haven't loaded yet. */
  memberCount: number
  /** The code of the club's game. */
  game: string | null | undefined
  me: ClubMembers_me$key | null | undefined
  club: ClubMembers_club$key | null | undefined
}

interface Props {
  clubId: string
  /** The length of a page. */
  limit?: number
  /** Leaves out people who have blocked the current user, or whom the current user has blocked. */
  filterOutBlockedUsers?: boolean
  disablePagination?: boolean
  /** All lists of one club share a Relay connection, so a new request resets each of them to the first page. */
  fetchPolicy?: QueryOptions['fetchPolicy']
  /** Shown until the first page has loaded, instead of a spinner. */
  loading?: ReactNode
  children: (list: MemberList) => ReactNode
}

interface MembersProps {
  members: ClubMembersConnectionLoader_members$key
  children: (members: readonly ClubMember[]) => ReactNode
}

const Members = ({ members, children }: MembersProps) =>
  children(
    useFragmentData(
      graphql`
        fragment ClubMembersConnectionLoader_members on User
        @relay(plural: true)
        @argumentDefinitions(clubId: { type: "ID!" }) {
          id
          username
          displayName
          avatarUrl
          badges {
            badgeType
            alias
          }
          clubRoles(clubId: $clubId) {
            id
            name
          }
          clubRank(clubId: $clubId)
        }
      `,
      members,
    ),
  )

/** The members of a club, page by page: the creator, the current user, then the others. */
export const ClubMembersConnectionLoader = ({
  clubId,
  limit = 50,
  filterOutBlockedUsers = false,
  disablePagination,
  fetchPolicy,
  loading,
  children,
}: Props) => (
  <QueryView<ClubMembersConnectionLoaderQuery>
    query={graphql`
      query ClubMembersConnectionLoaderQuery($first: Int!, $after: String, $clubId: ID!) {
        me {
          id
          ...ClubMembersConnectionLoader_members @arguments(clubId: $clubId)
          ...ClubMembers_me @arguments(clubId: $clubId)
        }
        club(id: $clubId) {
          ...ClubMembers_club
          game
          amIMember
          creator {
            id
            ...ClubMembersConnectionLoader_members @arguments(clubId: $clubId)
          }
          members(first: $first, after: $after) @connection(key: "ClubMembersConnectionLoader_members") {
            totalCount
            edges {
              node {
                id
                isBlocked
                amIBlocked
                ...ClubMembersConnectionLoader_members @arguments(clubId: $clubId)
              }
            }
          }
        }
      }
    `}
    variables={{ first: limit, clubId }}
    fetchPolicy={fetchPolicy}
    loading={loading}
  >
    {({ me, club }) => (
      <PagedList connection={club?.members} disablePagination={disablePagination}>
        {(list) => (
          <Members
            members={orderMembers(
              club?.creator,
              club?.amIMember ? me : null,
              list.connectionItems,
              filterOutBlockedUsers,
            )}
          >
            {(members) =>
              children({
                ...list,
                connectionItems: [...members],
                memberCount: club?.members?.totalCount ?? 0,
                game: club?.game,
                me,
                club,
              })
            }
          </Members>
        )}
      </PagedList>
    )}
  </QueryView>
)
