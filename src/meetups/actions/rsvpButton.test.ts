import { expect, it } from 'vitest'
import { getRsvpButtonType } from './rsvpButton'

const START = Date.parse('2026-03-05T18:00Z')
const meetup = {
  eventTime: '2026-03-05T18:00Z',
  eventEndTime: '2026-03-05T19:00Z',
  location: '[0.1, 51.5]',
  club: null,
}
const club = (visibility: string, amIMember = false) => ({ club: { visibility, amIMember } })

it.each([
  ['a guest who has checked in', { rsvpStatus: 'CHECKED_IN', ...club('private') }, 0, 'CHECKED_IN'],
  ['somebody from another group', club('public'), 0, 'NOT_MEMBER'],
  ['a guest who has left the group', { rsvpStatus: 'ACCEPTED', ...club('private') }, -60, 'ACCEPTED'],
  ['a member who is early', club('public', true), -60, 'PENDING'],
  ['a member who is there', { rsvpStatus: 'DECLINED', ...club('public', true) }, 0, 'CHECK_IN'],
  ['a meetup without a place', { rsvpStatus: 'ACCEPTED', location: '' }, 0, 'ACCEPTED'],
  ['a meetup without a group', {}, -10, 'CHECK_IN'],
  ['somebody who has said no', { rsvpStatus: 'DECLINED' }, -60, 'DECLINED'],
])('for %s', (_, changes, minutes, type) => {
  expect(getRsvpButtonType({ ...meetup, ...changes }, false, START + minutes * 60_000)).toBe(type)
})

it.each([
  ['public', 'CHECK_IN'],
  ['private', 'NOT_MEMBER'],
])('lets other people into a %s group’s meetups where no group is needed', (visibility, type) => {
  expect(getRsvpButtonType({ ...meetup, ...club(visibility) }, true, START)).toBe(type)
})
