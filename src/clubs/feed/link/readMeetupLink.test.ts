import { expect, it } from 'vitest'
import { readMeetupLink } from './readMeetupLink'

it.each([
  ['', undefined],
  ['?eventId=&showCheckIn=true', undefined],
  ['?eventId=7', 'card'],
  ['?eventId=7&showMeetupDetails=false&showCheckIn=', 'card'],
  ['?eventId=7&showMeetupDetails=1', 'details'],
  ['?eventId=7&showMeetupDetails=true&showCheckIn=true', 'checkIn'],
])('"%s" opens: %s', (search, target) => {
  expect(readMeetupLink(search)?.target).toBe(target)
})
