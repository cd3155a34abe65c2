import { expect, it } from 'vitest'
import { t } from '@/core/i18n/useTranslation'
import '../../../testing/texts'
import { createCheckInGeofence } from './checkInGeofence'

const MEETUP = {
  id: 'm7',
  name: 'Bridge <3',
  location: '[-0.12, 51.5]',
  eventTime: '2026-05-04T18:00:00Z',
  eventEndTime: '2026-05-04T19:30:00Z',
}
const at = (time: string) => Date.parse(`2026-05-04T${time}:00Z`) / 1000

it('the phone watches the kilometre around a meetup, from a quarter of an hour before it until its end', () => {
  expect(createCheckInGeofence(MEETUP, t)).toEqual({
    id: 'meetup-check-in:m7',
    type: 'meetup-check-in',
    latitude: 51.5,
    longitude: -0.12,
    radiusMeters: 1000,
    conditions: { startTime: at('17:45') },
    expireTime: at('19:30'),
    onEntry: {
      removeWhenTriggered: true,
      localNotification: {
        title: 'Remember to check in',
        description: 'Check-in to your upcoming meetup: Bridge <3',
        route: `/activity-center?action=showMyMeetups&actionData=${encodeURIComponent(
          btoa('{"game":"","realityChannelId":"","eventId":"m7"}'),
        )}`,
      },
    },
  })
})

it('a meetup without an end time is watched for an hour', () => {
  expect(createCheckInGeofence({ ...MEETUP, eventEndTime: null }, t)?.expireTime).toBe(at('19:00'))
})

it.each([null, '', '[0, 51.5]', '[somewhere]'])('watches nothing if the place is %j', (location) => {
  expect(createCheckInGeofence({ ...MEETUP, location }, t)).toBeNull()
})
