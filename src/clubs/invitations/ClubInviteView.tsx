import { graphql } from 'react-relay'
import type { ClubInviteView_query$key } from '@/__generated__/ClubInviteView_query.graphql'
import type { ClubInviteViewQuery } from '@/__generated__/ClubInviteViewQuery.graphql'
import { type ShareRecipient, ShareRecipientSource } from '@/chat/share/ShareRecipient'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { QueryView } from '@/core/graphql/QueryView'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { lazyPart } from '@/core/loading/lazyPart'
import { buildClubInviteDeepLink } from '@/core/navigation/deep-links/buildClubInviteDeepLink'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { useClubUpdates } from '../group/useClubUpdates'
import { Visibility } from '../roles/Visibility'
import { ClubInviteePicker } from './ClubInviteePicker'

const ShareExperiencePage = lazyPart(() => import('@/chat/share/ShareExperiencePage'), UIDelayedSpinner)

const SOURCES = [ShareRecipientSource.CLUB_INVITEES, ShareRecipientSource.CLUB]

/** Either some people or a channel of another group. */
export interface Invitees {
  userIds: readonly string[]
  channel?: ShareRecipient
}

interface Props {
  clubId: string
  link?: string
  /** The id of the chosen channel. */
  channelId: string | undefined
  onChoose: (invitees: Invitees) => void
}

/** Loads the people and channels that can be invited to a group. */
export const ClubInviteView = (props: Props) => (
  <QueryView<ClubInviteViewQuery>
    query={graphql`
      query ClubInviteViewQuery($clubId: ID!) {
        ...ClubInviteView_query @arguments(clubId: $clubId)
      }
    `}
    variables={{ clubId: props.clubId }}
    force
  >
    {(query) => <InviteeChoice {...props} query={query} />}
  </QueryView>
)

/**
 * The people to choose from and, for some users, the channels of their other groups. Those can't be invited to a
 * private one.
 */
function InviteeChoice({
  clubId,
  link = buildClubInviteDeepLink(clubId),
  channelId,
  onChoose,
  ...props
}: Props & { query: ClubInviteView_query$key }) {
  const { hasFeatureFlag } = useFeatureFlags()
  const query = useFragmentData(
    graphql`
      fragment ClubInviteView_query on Query @argumentDefinitions(clubId: { type: "ID!" }) {
        club(id: $clubId) {
          visibility
          topicId
        }
        ...ClubInviteePicker_query @arguments(clubId: $clubId)
      }
    `,
    props.query,
  )
  useClubUpdates(query.club?.topicId)
  const isPublic = query.club?.visibility === Visibility.PUBLIC
  const renderPeople = () => (
    <ClubInviteePicker
      query={query}
      clubId={clubId}
      link={isPublic ? link : undefined}
      onSelect={(userIds) => onChoose({ userIds })}
    />
  )
  if (!isPublic || !hasFeatureFlag(FeatureFlag.INVITE_GROUP_TO_CLUB)) return renderPeople()
  return (
    <ShareExperiencePage
      sources={SOURCES}
      renderInvitees={renderPeople}
      clubIdsToFilterOutBy={[clubId]}
      isItemSelected={({ id }) => id === channelId}
      onRecipientsSelected={([channel]) => onChoose({ userIds: [], channel })}
    />
  )
}
