import ellipsis from 'ionicons/svg/ellipsis-horizontal.svg?raw'
import { useEffect, useEffectEvent } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { EventDetails_event$key } from '@/__generated__/EventDetails_event.graphql'
import type { EventDetails_me$key } from '@/__generated__/EventDetails_me.graphql'
import { getClubRoleColor } from '@/clubs/roles/clubRoles'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { TestIds } from '@/ui/test-ids'
import { type EntryData, useEventRenderer } from '../actions/EventRendererContext'
import { markMeetupSeen } from '../attendance/markMeetupSeen'
import { useMeetupUpdates } from '../model/useMeetupUpdates'
import { CommentsPreview } from './comments/CommentsPreview'
import { MeetupDrawer } from './drawer/MeetupDrawer'
import { AttendingDetails } from './going/AttendingDetails'
import { EventDetailsHeader } from './header/EventDetailsHeader'
import { HostLiveLocation } from './live/HostLiveLocation'
import { MeetupPhoto } from './photo/MeetupPhoto'
import { DateTimeAndLocation } from './place/DateTimeAndLocation'
import { getMeetupPlace } from './place/getMeetupPlace'
import { Rewards } from './Rewards'

interface Props {
  event: EventDetails_event$key
  me: EventDetails_me$key | null | undefined
  /** Where the pane was opened. */
  entryData?: EntryData
  /** Asked before the person leaves for the club; false keeps them here. */
  onBeforeAction?: () => boolean
}

/** The content of a meetup's page. */
export function EventDetails({ entryData, onBeforeAction, ...props }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { trackClientAction } = useAnalytics()
  const { open, onRouteToClub } = useEventRenderer()
  const event = useFragmentData(
    graphql`
      fragment EventDetails_event on Event
      @argumentDefinitions(clubId: { type: "ID" }, hasClubId: { type: "Boolean", defaultValue: false }) {
        id
        name
        details
        location
        dropId
        badgeGrants
        topicId
        quillmarLiveEvent {
          id
          eventName
        }
        creator {
          id
          displayName
          avatarUrl
          badges {
            alias
          }
          clubRoles(clubId: $clubId) @include(if: $hasClubId) {
            id
            name
          }
        }
        club {
          id
          name
          avatarUrl
          badgeGrants
          game
        }
        ...DateTimeAndLocation_event
        ...HostLiveLocation_event
        ...AttendingDetails_event
        ...CommentsPreview_event @arguments(clubId: $clubId, hasClubId: $hasClubId)
        ...HostActions_event
      }
    `,
    props.event,
  )
  const me = useFragmentData(
    graphql`
      fragment EventDetails_me on User {
        id
        # When the host checks the person in, they are added to the guests on the page, which draw these fields.
        displayName
        avatarUrl
        ...CommentsPreview_me
      }
    `,
    props.me ?? null,
  )
  useMeetupUpdates(event.topicId)

  const announce = useEffectEvent(() => {
    if (entryData) {
      const { entryPoint, channelId = '' } = entryData
      trackClientAction('ViewMeetup', { eventId: event.id, entryPoint, channelId })
    }
    markMeetupSeen(environment, event.id)
  })
  useEffect(() => announce(), [])

  return (
    <EventDetailsHeader
      eventName={event.name}
      eventDetails={event.details}
      eventBadges={event.badgeGrants}
      latlng={getMeetupPlace(event.location)}
      creator={event.creator}
      club={event.club}
      quillmarLiveEventName={event.quillmarLiveEvent?.eventName}
      isPoiEvent={Boolean(event.dropId)}
      onBeforeAction={onBeforeAction}
      onRouteToClub={onRouteToClub}
      mapAvatar={<MeetupPhoto />}
      maplessAvatar={<MeetupPhoto alone />}
      overflowMenu={
        <UIIconButton
          icon={ellipsis}
          size={16}
          color="dark"
          aria-label={t('MORE_OPTIONS')}
          dataTestId={TestIds.EventDetailsOverflowId}
          onClick={() => open('actions')}
        />
      }
      rewards={<Rewards />}
      dateTimeAndLocation={<DateTimeAndLocation event={event} />}
      locationViewCard={
        <HostLiveLocation event={event} creatorColor={getClubRoleColor(event.creator.clubRoles)} />
      }
      comments={<CommentsPreview event={event} me={me} entryData={entryData} />}
      drawer={<MeetupDrawer event={event} />}
    >
      <AttendingDetails event={event} />
    </EventDetailsHeader>
  )
}
