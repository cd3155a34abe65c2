import { graphql, useRelayEnvironment } from 'react-relay'
import type { EventRendererEditEventForm_event$key } from '@/__generated__/EventRendererEditEventForm_event.graphql'
import type { EventRendererEditEventForm_me$key } from '@/__generated__/EventRendererEditEventForm_me.graphql'
import type { EventRendererEditEventFormLatest_Query } from '@/__generated__/EventRendererEditEventFormLatest_Query.graphql'
import { Visibility } from '@/clubs/roles/Visibility'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { writeLocationString } from '@/core/geo/locationText'
import { fetchData } from '@/core/graphql/fetchData'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { inTurnFor } from '@/core/state/inTurnFor'
import { mergeFormChanges } from '@/core/state/mergeFormChanges'
import { useClock } from '@/core/time/useClock'
import { useBackgroundLocation } from '@/location/background/BackgroundLocationContext'
import { getEventCommunityRoles, getUserCommunityRoles } from '@/ui/badges/communityRoles'
import { useReportFailure } from '@/ui/toasts/useReportFailure'
import { useIsGuestShown } from '../attendees/useIsGuestShown'
import { rememberCommentsPermission } from '../form/comments-permission/rememberCommentsPermission'
import { EditEventForm } from '../form/EditEventForm'
import { getHostBadgeToggles } from '../form/getHostBadgeToggles'
import { type MeetupFormData, toMeetupFormData } from '../form/MeetupFormData'
import { useMeetupPhoto } from '../form/photo/useMeetupPhoto'
import { toMeetupInput } from '../form/toMeetupInput'
import { hasMeetupStarted } from '../model/meetupTimes'
import { RsvpStatus } from '../model/RsvpStatus'
import { useMeetupUpdates } from '../model/useMeetupUpdates'
import { DeleteEventMutation } from './DeleteEventMutation'
import { EditEventMutation } from './EditEventMutation'
import { getMaxBattleHours } from './getMaxBattleHours'
import { getGoingMembers, getMeetupFormState, type Meetup } from './getMeetupFormState'

interface Props {
  event: EventRendererEditEventForm_event$key
  me: EventRendererEditEventForm_me$key
  close: () => void
  onDeleteComplete?: () => void
}

const readForm = (meetup: Meetup) => toMeetupFormData(getMeetupFormState(meetup))

/** The form to edit an existing meetup. */
export default function EventRendererEditEventForm({ close, onDeleteComplete, ...props }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { trackClientAction } = useAnalytics()
  const { createMeetupCheckInGeofence, removeMeetupCheckInGeofence } = useBackgroundLocation()
  const reportFailure = useReportFailure('EventRendererEditEventForm')
  const isGuestShown = useIsGuestShown()
  const event = useFragmentData(
    graphql`
      fragment EventRendererEditEventForm_event on Event {
        id
        topicId
        name
        location
        address
        coverPhotoUrl
        eventTime
        eventEndTime
        details
        dropId
        createdByCommunityAmbassador
        badgeGrants
        allInvited
        commentsPermissions
        quillmarLiveEvent {
          id
          localStartTime
          localEndTime
          restrictTaggingByLocation
          geofenceRadiusMeters
        }
        poiEventMapObject {
          id
          mrlPowerspot {
            activeTime
            inactiveTime
            battleOpenHour
            battleClosedHour
            maxBattle {
              openTime
            }
          }
        }
        discordChannelId
        visibility
        club {
          id
          name
          game
          visibility
        }
        members {
          edges {
            node {
              id
              username
              displayName
              avatarUrl
            }
          }
        }
        rsvpStatuses {
          userId
        }
        place {
          name
          placeId
          latitude
          longitude
          formattedAddress
        }
      }
    `,
    props.event,
  )
  const me = useFragmentData(
    graphql`
      fragment EventRendererEditEventForm_me on User {
        id
        badges {
          alias
        }
      }
    `,
    props.me,
  )
  useMeetupUpdates(event.topicId)
  const { hasFeatureFlag } = useFeatureFlags()
  const hostBadgeToggles = getHostBadgeToggles({
    eventRoles: getEventCommunityRoles(hasFeatureFlag, event.badgeGrants),
    userRoles: getUserCommunityRoles(hasFeatureFlag, me.badges),
    isAtMapObject: Boolean(event.dropId),
    club: event.club,
    hasStarted: useClock((now) => hasMeetupStarted(event, now)),
  })
  const eventId = event.id
  const photo = useMeetupPhoto(event.coverPhotoUrl ?? '', 'meetup-photo-update')

  /**
   * Loads the latest fields first: the backend takes all of them together, and without a connection, the form doesn't
   * hear what others change.
   */
  const save = async (form: MeetupFormData) => {
    rememberCommentsPermission(form.commentsPermissions)
    const { hasEventPhotoChanged, avatarFile } = photo
    const latest = await fetchData<EventRendererEditEventFormLatest_Query>(
      environment,
      graphql`
        query EventRendererEditEventFormLatest_Query($eventId: ID!) {
          event(id: $eventId) {
            ...EventRendererEditEventForm_event @relay(mask: false)
          }
        }
      `,
      { eventId },
    )
    const meetup = mergeFormChanges(form, readForm(event), readForm(latest.event ?? event))
    const payload = await EditEventMutation.commit(environment, {
      ...toMeetupInput(meetup),
      eventId,
      location: writeLocationString(meetup.location),
      hasEventPhotoChanged,
      avatarFile,
    })
    return payload!.event
  }

  const onUpdateEvent = async (meetup: MeetupFormData) => {
    try {
      const saved = await inTurnFor(eventId)(() => save(meetup))
      // People who manage a group's meetups don't go to all of them.
      if (saved.rsvpStatus === RsvpStatus.ACCEPTED) {
        createMeetupCheckInGeofence(saved).catch((error) =>
          logError('createMeetupCheckInGeofence', 'onUpdateEvent', 'EventRendererEditEventForm', error),
        )
      }
    } catch (error) {
      logError('EditEventMutation', 'onUpdateEvent', 'EventRendererEditEventForm', error)
      throw error
    }
    close()
    void trackClientAction('EditEvent', { eventId })
  }

  const onDeleteEvent = async () => {
    try {
      await DeleteEventMutation.commit(environment, { clubId: event.club?.id ?? '', eventId })
    } catch (error) {
      return reportFailure('DeleteEventMutation', 'onDeleteEvent', error, t('SOMETHING_WENT_WRONG'))
    }
    removeMeetupCheckInGeofence(eventId).catch((error) =>
      logError('removeMeetupCheckInGeofence', 'onDeleteEvent', 'EventRendererEditEventForm', error),
    )
    close()
    onDeleteComplete?.()
    void trackClientAction('DeleteEvent', { eventId })
  }

  const initialState = getMeetupFormState(event)
  const { club } = event
  return (
    <EditEventForm
      initialState={initialState}
      photo={photo}
      hostBadgeToggles={hostBadgeToggles}
      isPoiEvent={Boolean(event.dropId)}
      maxBattleHours={getMaxBattleHours(event)}
      club={club && { ...club, game: club.game ?? '', isPublic: event.visibility !== Visibility.PRIVATE }}
      guests={{
        eventId,
        currentUserId: me.id,
        goingMembers: getGoingMembers(event).filter(isGuestShown),
        alreadyInvitedUserIds: initialState.users.map(({ id }) => id),
        wasAllInvited: event.allInvited ?? false,
      }}
      onSubmit={onUpdateEvent}
      onDelete={onDeleteEvent}
      close={close}
    />
  )
}
