import { expect, it } from 'vitest'
import { getTimeBadge } from './getTimeBadge'

const NOW = new Date('2026-03-05T14:00').valueOf()

it.each([
  ['late today', '2026-03-05T23:30', '2026-03-06T01:00', false, 'TODAY'],
  ['after midnight', '2026-03-06T00:10', '2026-03-06T01:00', false, 'NEW'],
  ['after midnight, seen', '2026-03-06T00:10', '2026-03-06T01:00', true, null],
  ['since yesterday', '2026-03-04T20:00', '2026-03-05T15:00', true, 'TODAY'],
  ['over', '2026-03-05T10:00', '2026-03-05T14:00', false, null],
  ['without an end', '2026-03-05T18:00', null, false, null],
])('a meetup %s', (_, eventTime, eventEndTime, seen, badge) => {
  expect(getTimeBadge({ eventTime, eventEndTime, seen }, NOW)).toBe(badge)
})
