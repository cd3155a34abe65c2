import { graphql } from 'react-relay'
import type { ClubUserProfileFetcher_Query } from '@/__generated__/ClubUserProfileFetcher_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { ClubPermissionsContext } from '../roles/ClubPermissionsContext'
import { ClubUserProfileModerationActionMenu } from './ClubUserProfileModerationActionMenu'

interface Props {
  userId: string
  clubId: string
}

/**
 * The section of a profile about somebody as a member of a club. The profile goes without it until its data has loaded.
 */
const ClubUserProfileFetcher = ({ userId, clubId }: Props) => (
  <QueryView<ClubUserProfileFetcher_Query>
    query={graphql`
      query ClubUserProfileFetcher_Query($userId: ID!, $clubId: ID!) {
        me {
          ...ClubUserProfileModerationActionMenu_me @arguments(clubId: $clubId)
        }
        userById(id: $userId) {
          ...ClubUserProfileModerationActionMenu_user @arguments(clubId: $clubId)
        }
        club(id: $clubId) {
          myPermissions
          ...ClubUserProfileModerationActionMenu_club
        }
      }
    `}
    variables={{ userId, clubId }}
    fetchPolicy="store-and-network"
    loading={null}
    failure={() => null}
  >
    {({ me, userById, club }) =>
      me &&
      userById &&
      club && (
        <ClubPermissionsContext value={club.myPermissions}>
          <ClubUserProfileModerationActionMenu me={me} user={userById} club={club} />
        </ClubPermissionsContext>
      )
    }
  </QueryView>
)

export default ClubUserProfileFetcher
