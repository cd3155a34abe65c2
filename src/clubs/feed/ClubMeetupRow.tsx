import { Trans } from 'react-i18next'
import { graphql } from 'react-relay'
import type { ClubActivityFeedActiveConnectionLoader_event$key } from '@/__generated__/ClubActivityFeedActiveConnectionLoader_event.graphql'
import type { ClubMeetupRow_me$key } from '@/__generated__/ClubMeetupRow_me.graphql'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { formatRelativeTimestamp } from '@/core/time/formatRelativeTimestamp'
import { EventCard } from '@/meetups/card/lazyCards'
import { getCreatedMeetupText } from '@/meetups/model/getCreatedMeetupText'
import { getCommunityBadgeAlias } from '@/ui/badges/communityRoles'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { UIText } from '@/ui/text/UIText'
import { IntersectionViewportObserver } from '@/ui/viewport/IntersectionViewportObserver'
import { getClubRoleColor } from '../roles/clubRoles'
import styles from './ClubMeetupRow.module.css'

const ENTRY_DATA = { entryPoint: 'Group' }

interface Props {
  event: ClubActivityFeedActiveConnectionLoader_event$key
  me: ClubMeetupRow_me$key
  /** Of the group. */
  game?: string | null
  /** Takes in the meetup's id when somebody has looked at it for the first time. */
  seenMeetups: Set<string>
}

/** Who has made a meetup in the group, and its card. */
export function ClubMeetupRow({ game, seenMeetups, ...props }: Props) {
  const { hasFeatureFlag } = useFeatureFlags()
  const event = useFragmentData(
    graphql`
      fragment ClubActivityFeedActiveConnectionLoader_event on Event
      @argumentDefinitions(clubId: { type: "ID" }) {
        id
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
  const { id, username, displayName, avatarUrl, badges, clubRoles } = event.creator
  const name = displayName || username
  return (
    <IntersectionViewportObserver
      className={styles.row}
      stopObservingAfterIntersected
      onElementEnter={() => {
        if (!event.seen) seenMeetups.add(event.id)
      }}
    >
      <UserAvatar
        userId={id}
        avatarUrl={avatarUrl}
        name={name}
        size={40}
        allowRandomBgColor
        attachedAlias={getCommunityBadgeAlias(hasFeatureFlag, badges, game)}
      />
      <div className={styles.story}>
        <p className={styles.host}>
          <UIText color="dark">
            <Trans
              {...getCreatedMeetupText(name ?? '')}
              components={{ DISPLAYNAME: <b style={{ color: getClubRoleColor(clubRoles) }} /> }}
            />
          </UIText>
          {'\u00a0'}
          <UIText variant="body2" color="medium" className={styles.time}>
            {formatRelativeTimestamp(event.createdAt)}
          </UIText>
        </p>
        <EventCard event={event} me={me} entryData={ENTRY_DATA} />
      </div>
    </IntersectionViewportObserver>
  )
}
