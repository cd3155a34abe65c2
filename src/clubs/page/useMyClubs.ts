import { useMemo } from 'react'
import { graphql } from 'react-relay'
import type { Clubs_page_Query$data } from '@/__generated__/Clubs_page_Query.graphql'
import type { useMyClubs_orderedMemberOf$key } from '@/__generated__/useMyClubs_orderedMemberOf.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'

/** Those that the person has just left or lost are out at once. */
const isMine = ({ amIMember }: { readonly amIMember: boolean }) => amIMember

/** The person's groups by their names. For those who put them in order, there are only `orderedClubs`. */
export function useMyClubs(
  memberOf: NonNullable<Clubs_page_Query$data['me']>['memberOf'],
  orderedMemberOf: useMyClubs_orderedMemberOf$key | undefined,
) {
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
