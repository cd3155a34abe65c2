import { useMemo } from 'react'
import { graphql } from 'react-relay'
import type { ClubListForLayoutV2_me$key } from '@/__generated__/ClubListForLayoutV2_me.graphql'
import type { useMyClubs_orderedMemberOf$key } from '@/__generated__/useMyClubs_orderedMemberOf.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'

/** Those that the person has just left or lost are out at once. */
const isMine = ({ amIMember }: { readonly amIMember: boolean }) => amIMember

/** The person's groups by their names. For those who put them in order, there are only `orderedClubs`. */
export function useMyClubs(
  me: ClubListForLayoutV2_me$key,
  orderedMemberOf: useMyClubs_orderedMemberOf$key | undefined,
) {
  const { memberOf } = useFragmentData(
    graphql`
      fragment ClubListForLayoutV2_me on User
      @argumentDefinitions(
        numberOfClubsToFetchInitially: { type: "Int", defaultValue: 50 }
        hasEnabledReorderClubsFeatureFlag: { type: "Boolean", defaultValue: false }
      ) {
        memberOf(first: $numberOfClubsToFetchInitially)
        @skip(if: $hasEnabledReorderClubsFeatureFlag)
        @connection(key: "ClubListForLayoutV2_memberOf") {
          edges {
            node {
              id
              amIMember
              ...ClubListItem_club
              ...ClubUnreadDot_club
            }
          }
        }
      }
    `,
    me,
  )
  const order = useFragmentData(
    graphql`
      fragment useMyClubs_orderedMemberOf on OrderedClub @relay(plural: true) {
        ... on ClubOrder {
          club {
            id
            name
            amIMember
            ...ClubListItem_club
          }
        }
      }
    `,
    orderedMemberOf,
  )
  const clubs = useMemo(() => memberOf?.edges.map(({ node }) => node).filter(isMine) ?? [], [memberOf])
  const orderedClubs = useMemo(() => order?.flatMap(({ club }) => club ?? []).filter(isMine), [order])
  const clubIds = useMemo(() => (orderedClubs ?? clubs).map(({ id }) => id), [orderedClubs, clubs])
  return { clubs, orderedClubs, clubIds }
}
