import { isEqual, pick } from 'es-toolkit'
import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { BackgroundLocationProviderGeofenceFetchQuery } from '@/__generated__/BackgroundLocationProviderGeofenceFetchQuery.graphql'
import { QuillmarBackgroundLocation } from '@/core/device/QuillmarBackgroundLocation'
import { fetchData } from '@/core/graphql/fetchData'
import type { Translate } from '@/core/i18n/useTranslation'
import { createSerialQueue } from '@/core/state/createSerialQueue'
import { hasMeetupStarted } from '@/meetups/model/meetupTimes'
import { RsvpStatus } from '@/meetups/model/RsvpStatus'
import { NotificationScope } from '@/notifications/settings/NotificationScope'
import type { MeetupToRemindOf } from './BackgroundLocationContext'
import { createCheckInGeofence, getCheckInGeofenceId } from './checkInGeofence'
import { MeetupReminderStore } from './MeetupReminderStore'
import { readBackgroundLocationPermission } from './readBackgroundLocationPermission'

/** Otherwise, setting up the reminders could undo what somebody has joined or left since the backend answered. */
const inTurn = createSerialQueue()

/** What the reminder depends on. */
const describe = (event: MeetupToRemindOf) => pick(event, ['name', 'eventTime', 'eventEndTime', 'location'])

function removeGeofence(eventId: string): Promise<void> {
  MeetupReminderStore.remove(eventId)
  return QuillmarBackgroundLocation.removeGeofence({ id: getCheckInGeofenceId(eventId) })
}

async function addGeofence(event: MeetupToRemindOf, t: Translate): Promise<void> {
  const geofence = createCheckInGeofence(event, t)
  // The meetup may have had a place before.
  if (!geofence) return removeGeofence(event.id)
  MeetupReminderStore.set(event.id, describe(event))
  await QuillmarBackgroundLocation.addGeofence(geofence)
}

/**
 * The geofences with which the phone reminds people to check in when they come to a meetup, even if the app is closed.
 */
export const meetupReminders = {
  /**
   * Brings the phone up to date with what hosts have changed, and the person on other devices. `isReturn` leaves
   * reminders alone that are still right, as the phone may already have shown them.
   */
  setUp: (environment: Environment, t: Translate, isReturn = false): Promise<void> =>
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
                rsvpStatus
                creator {
                  id
                  isBlocked
                }
              }
              notificationSettings {
                meetupCheckInScope
              }
            }
          }
        `,
        {},
        { force: !isReturn },
      )
      // A reminder shows the meetup's name, which may be what somebody was blocked for.
      const meetups = me?.futureRsvpedMeetups?.filter(
        ({ rsvpStatus, creator }) => rsvpStatus !== RsvpStatus.CHECKED_IN && !creator.isBlocked,
      )
      if (!meetups) return
      const scope = me?.notificationSettings?.meetupCheckInScope
      await QuillmarBackgroundLocation.updatePreferences({
        meetupCheckInNotifications: scope !== NotificationScope.NONE,
      })

      const others = Object.entries({ ...MeetupReminderStore.getStore() }).filter(
        ([id]) => !meetups.some((event) => event.id === id),
      )
      const changed = meetups.filter(
        (event) => !isReturn || !isEqual(MeetupReminderStore.get(event.id), describe(event)),
      )
      await Promise.allSettled([
        ...others.map(([id, reminder]) =>
          // The backend no longer lists meetups that have begun. The phone still reminds people who come late.
          hasMeetupStarted(reminder!) ? MeetupReminderStore.remove(id) : removeGeofence(id),
        ),
        ...changed.map((event) => addGeofence(event, t)),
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
