import { graphql } from 'react-relay'
import type { ClubActivityFeedActiveConnectionLoader_event$key } from '@/__generated__/ClubActivityFeedActiveConnectionLoader_event.graphql'
import type { ClubMeetupRow_me$key } from '@/__generated__/ClubMeetupRow_me.graphql'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { EventCard, MeetupAnnouncement } from '@/meetups/card/lazyCards'
import { useMeetupUpdates } from '@/meetups/model/useMeetupUpdates'
import { getCommunityBadgeAlias } from '@/ui/badges/communityRoles'
import { IntersectionViewportObserver } from '@/ui/viewport/IntersectionViewportObserver'
import { getClubRoleColor } from '../roles/clubRoles'
import { FEED_ENTRY_DATA } from './FEED_ENTRY_DATA'

interface Props {
  event: ClubActivityFeedActiveConnectionLoader_event$key
  me: ClubMeetupRow_me$key
  /** The code of the group's game. */
  game?: string | null
  /** Collects the ids of new meetups that have been in view, if that is wanted. */
  seenMeetups?: Set<string>
}

/** A meetup in the group's list: who created it, and its card. */
export function ClubMeetupRow({ game, seenMeetups, ...props }: Props) {
  const { hasFeatureFlag } = useFeatureFlags()
  const event = useFragmentData(
    graphql`
      fragment ClubActivityFeedActiveConnectionLoader_event on Event
      @argumentDefinitions(clubId: { type: "ID" }) {
        id
        topicId
        createdAt
        eventTime
        seen
        creator {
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
        }
        ...EventCard_event
      }
    `,
    props.event,
  )
  const me = useFragmentData(
    graphql`
      fragment ClubMeetupRow_me on User {
        ...EventCard_me
      }
    `,
    props.me,
  )
  useMeetupUpdates(event.topicId)
  const { badges, clubRoles } = event.creator
  const announcement = (
    <MeetupAnnouncement
      creator={event.creator}
      createdAt={event.createdAt}
      alias={getCommunityBadgeAlias(hasFeatureFlag, badges, game)}
      color={getClubRoleColor(clubRoles)}
    >
      <EventCard event={event} me={me} entryData={FEED_ENTRY_DATA} />
    </MeetupAnnouncement>
  )
  if (!seenMeetups) return announcement
  return (
    <IntersectionViewportObserver
      stopObservingAfterIntersected
      onElementEnter={() => {
        if (!event.seen) seenMeetups.add(event.id)
      }}
    >
      {announcement}
    </IntersectionViewportObserver>
  )
}
