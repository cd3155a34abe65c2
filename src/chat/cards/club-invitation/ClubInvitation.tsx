import { graphql } from 'react-relay'
import type { MessageListItemClubInvitation_Query as Query } from '@/__generated__/MessageListItemClubInvitation_Query.graphql'
import { useClubUpdates } from '@/clubs/group/useClubUpdates'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { LazyCard } from '../LazyCard'
import { INVITATION_HEIGHT, InvitationPlaceholder } from './InvitationPlaceholder'

const ClubCard = lazyPart(() => import('@/clubs/card/ClubCard'), InvitationPlaceholder)
const PrivateClubInviteCard = lazyPart(
  () => import('@/clubs/card/PrivateClubInviteCard'),
  InvitationPlaceholder,
)

interface ReadableClubProps {
  club: NonNullable<Query['response']['club']>
  currentUserId: string
}

function ReadableClub({ club, currentUserId }: ReadableClubProps) {
  useClubUpdates(club.topicId)
  return <ClubCard club={club} currentUserId={currentUserId} fromInvite />
}

interface Props {
  clubId: string
  /** As it was when the invitation was sent. */
  clubName: string
  isPrivate: boolean
}

/** The group as it is now. People who are not in a private one yet see no more than its name. */
export default function ClubInvitation({ clubId, clubName, isPrivate }: Props) {
  const { t } = useTranslation()
  return (
    <LazyCard<Query>
      query={graphql`
        query MessageListItemClubInvitation_Query($clubId: ID!) {
          me {
            id
          }
          club(id: $clubId) {
            id
            topicId
            ...ClubCard_club
          }
        }
      `}
      variables={{ clubId }}
      height={INVITATION_HEIGHT}
      isSecret={isPrivate}
      unavailable={
        isPrivate && clubId ? (
          <PrivateClubInviteCard clubId={clubId} name={clubName} />
        ) : (
          t('CLUB_NOT_AVAILABLE')
        )
      }
    >
      {({ me, club }) => club && <ReadableClub club={club} currentUserId={me?.id ?? ''} />}
    </LazyCard>
  )
}
