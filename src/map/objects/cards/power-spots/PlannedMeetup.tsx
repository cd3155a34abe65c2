import { graphql } from 'react-relay'
import type { PlannedMeetup_event$key } from '@/__generated__/PlannedMeetup_event.graphql'
import type { PlannedMeetup_me$key } from '@/__generated__/PlannedMeetup_me.graphql'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { GameCode } from '@/core/tables/GameCode'
import { EventCard, MeetupAnnouncement } from '@/meetups/card/lazyCards'
import { getCommunityBadgeAlias } from '@/ui/badges/communityRoles'

const ENTRY_DATA = { entryPoint: 'MapObjectList' }

interface Props {
  event: PlannedMeetup_event$key
  me: PlannedMeetup_me$key
  /** The meetup was reported or deleted. */
  onChange: () => void
  onLeave: () => void
}

/** The card of a meetup, with the person who created it. */
export function PlannedMeetup({ onChange, onLeave, ...props }: Props) {
  const { hasFeatureFlag } = useFeatureFlags()
  const event = useFragmentData(
    graphql`
      fragment PlannedMeetup_event on Event {
        createdAt
        creator {
          id
          avatarUrl
          displayName
          username
          badges {
            badgeType
            alias
          }
        }
        ...EventCard_event
      }
    `,
    props.event,
  )
  const me = useFragmentData(
    graphql`
      fragment PlannedMeetup_me on User {
        ...EventCard_me
      }
    `,
    props.me,
  )
  return (
    <MeetupAnnouncement
      creator={event.creator}
      createdAt={event.createdAt}
      alias={getCommunityBadgeAlias(hasFeatureFlag, event.creator.badges, GameCode.MRL)}
    >
      <EventCard
        event={event}
        me={me}
        entryData={ENTRY_DATA}
        onReportComplete={onChange}
        onDeleteComplete={onChange}
        onShareComplete={onLeave}
      />
    </MeetupAnnouncement>
  )
}
