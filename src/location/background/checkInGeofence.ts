import type { Geofence } from '@/core/device/QuillmarBackgroundLocation'
import { parseLocationString } from '@/core/geo/locationText'
import type { Translate } from '@/core/i18n/useTranslation'
import { getActivityCenterPath } from '@/core/navigation/routes/activityCenterPaths'
import { UrlAction } from '@/core/navigation/routes/UrlAction'
import { encodeActionData } from '@/core/navigation/url-actions/actionData'
import { TimeMs } from '@/core/time/TimeMs'
import { toDeviceTime } from '@/core/time/toDeviceTime'
import { DEFAULT_CHECK_IN_DISTANCE_KM } from '@/meetups/attendance/checkInDistance'
import { CHECK_IN_WITHOUT_END_MS, MEETUP_ARRIVAL_MS } from '@/meetups/model/meetupTimes'
import type { MeetupToRemindOf } from './BackgroundLocationContext'

const toSeconds = (milliseconds: number) => Math.floor(milliseconds / TimeMs.SECOND)

/** Each meetup has one geofence: when the meetup is edited, the new one replaces the old one. */
export const getCheckInGeofenceId = (eventId: string): string => `meetup-check-in:${eventId}`

/** The circle around a meetup in which the phone reminds people to check in. Null if the meetup's place is unknown. */
export function createCheckInGeofence(event: MeetupToRemindOf, t: Translate): Geofence | null {
  const { latitude, longitude } = parseLocationString(event.location ?? '')
  // Zero stands for a place that was never set.
  if (!latitude || !longitude) return null
  const start = toDeviceTime(event.eventTime)
  const end = event.eventEndTime ? toDeviceTime(event.eventEndTime) : start + CHECK_IN_WITHOUT_END_MS
  const actionData = encodeActionData({ game: '', realityChannelId: '', eventId: event.id })
  return {
    id: getCheckInGeofenceId(event.id),
    type: 'meetup-check-in',
    latitude,
    longitude,
    radiusMeters: 1000 * DEFAULT_CHECK_IN_DISTANCE_KM,
    conditions: { startTime: toSeconds(start - MEETUP_ARRIVAL_MS) },
    expireTime: toSeconds(end),
    onEntry: {
      removeWhenTriggered: true,
      localNotification: {
        title: t('REMEMBER_TO_CHECK_IN'),
        description: t('CHECK_IN_TO_YOUR_UPCOMING_MEETUP', { name: event.name }),
        route: getActivityCenterPath(undefined, UrlAction.AC_SHOW_MY_EVENTS, actionData),
      },
    },
  }
}
