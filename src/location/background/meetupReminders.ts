import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { BackgroundLocationProviderGeofenceFetchQuery } from '@/__generated__/BackgroundLocationProviderGeofenceFetchQuery.graphql'
import { QuillmarBackgroundLocation } from '@/core/device/QuillmarBackgroundLocation'
import { fetchData } from '@/core/graphql/fetchData'
import type { Translate } from '@/core/i18n/useTranslation'
import { createSerialQueue } from '@/core/state/createSerialQueue'
import { hasMeetupStarted } from '@/meetups/model/meetupTimes'
import { NotificationScope } from '@/notifications/settings/NotificationScope'
import type { MeetupToRemindOf } from './BackgroundLocationContext'
import { createCheckInGeofence, getCheckInGeofenceId } from './checkInGeofence'
import { MeetupReminderStore } from './MeetupReminderStore'
import { readBackgroundLocationPermission } from './readBackgroundLocationPermission'

/** Otherwise, setting up the reminders could undo what somebody has joined or left since the backend answered. */
const inTurn = createSerialQueue()

const removeGeofence = (eventId: string) =>
  QuillmarBackgroundLocation.removeGeofence({ id: getCheckInGeofenceId(eventId) })

async function addGeofence(event: MeetupToRemindOf, t: Translate): Promise<void> {
  const geofence = createCheckInGeofence(event, t)
  // The meetup may have had a place before.
  if (!geofence) return removeGeofence(event.id)
  MeetupReminderStore.set(event.id, event.eventTime)
  await QuillmarBackgroundLocation.addGeofence(geofence)
}

/**
 * The geofences with which the phone reminds people to check in when they come to a meetup, even if the app is closed.
 */
export const meetupReminders = {
  /** Brings the phone up to date with what the person has changed on other devices. */
  setUp: (environment: Environment, t: Translate): Promise<void> =>
    inTurn(async () => {
      const { me } = await fetchData<BackgroundLocationProviderGeofenceFetchQuery>(
        environment,
        graphql`
          query BackgroundLocationProviderGeofenceFetchQuery {
            me {
              id
              futureRsvpedMeetups {
                id
                name
                eventTime
                eventEndTime
                location
              }
              notificationSettings {
                meetupCheckInScope
              }
            }
          }
        `,
        {},
      )
      const meetups = me?.futureRsvpedMeetups
      if (!meetups) return
      const scope = me.notificationSettings?.meetupCheckInScope
      await QuillmarBackgroundLocation.updatePreferences({
        meetupCheckInNotifications: scope !== NotificationScope.NONE,
      })

      const former = Object.entries(MeetupReminderStore.getStore() ?? {})
      MeetupReminderStore.clear()
      const left = former.filter(
        // The backend no longer lists meetups that have begun. Their reminders stay, for people who come late.
        ([id, eventTime = '']) =>
          !hasMeetupStarted({ eventTime }) && !meetups.some((event) => event.id === id),
      )
      await Promise.allSettled([
        ...left.map(([id]) => removeGeofence(id)),
        ...meetups.map((event) => addGeofence(event, t)),
      ])
    }),

  /** Replaces the meetup's previous reminder. */
  add: (event: MeetupToRemindOf, t: Translate): Promise<void> =>
    inTurn(async () => {
      if ((await readBackgroundLocationPermission()) === 'granted') await addGeofence(event, t)
    }),

  remove: (eventId: string): Promise<void> => inTurn(() => removeGeofence(eventId)),

  updatePreferences: (preferences: { meetupCheckInNotifications: boolean }): Promise<void> =>
    inTurn(() => QuillmarBackgroundLocation.updatePreferences(preferences)),
}
