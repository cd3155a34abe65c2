import { useMemo } from 'react'
import type { Clubs_page_Query$data } from '@/__generated__/Clubs_page_Query.graphql'

/** Leaves out groups that the person has just left or lost. */
const isMine = ({ amIMember }: { readonly amIMember: boolean }) => amIMember

/** The person's groups, sorted by name. People who put them in order only have `orderedClubs`. */
export function useMyClubs(
  memberOf: NonNullable<Clubs_page_Query$data['me']>['memberOf'],
  order: Clubs_page_Query$data['orderedMemberOf'],
) {
  const clubs = useMemo(() => memberOf?.edges.map(({ node }) => node).filter(isMine) ?? [], [memberOf])
  const orderedClubs = useMemo(() => order?.flatMap(({ club }) => club ?? []).filter(isMine), [order])
  const clubIds = useMemo(() => (orderedClubs ?? clubs).map(({ id }) => id), [orderedClubs, clubs])
  return { clubs, orderedClubs, clubIds }
}
