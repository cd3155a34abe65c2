import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { isClubMember_Query } from '@/__generated__/isClubMember_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'

/**
 * Asks the backend whether the person is in a group right now. This also updates the screens as joining would have
 * done.
 */
export async function isClubMember(environment: Environment, clubId: string): Promise<boolean> {
  const { club } = await fetchData<isClubMember_Query>(
    environment,
    graphql`
      query isClubMember_Query($clubId: ID!) {
        club(id: $clubId) {
          amIMember
          myPermissions
          ...ClubCard_club
          ...ClubListForLayoutV2_clubs
          ...MyGroupsSection_clubs
        }
      }
    `,
    { clubId },
  )
  return club?.amIMember ?? false
}
