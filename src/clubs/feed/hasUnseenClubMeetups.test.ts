import { expect, it } from 'vitest'
import { hasUnseenClubMeetups } from './hasUnseenClubMeetups'
import { UnreadMeetupStore } from './UnreadMeetupStore'

it.each([
  [undefined, '2026-05-01T10:00:00Z', true],
  ['2026-05-01T09:59:00.000Z', '2026-05-01T10:00:00Z', true],
  ['2026-05-01T10:00:00.000Z', '2026-05-01T10:00:00Z', false],
  ['2026-05-01T09:59:00.000Z', '1777629600000', true],
  [undefined, null, false],
])('opened at %s, changed at %s: unseen is %s', (openedAt, changedAt, isUnseen) => {
  const clubId = `${openedAt} ${changedAt}`
  if (openedAt) UnreadMeetupStore.setTimestampMs(clubId, openedAt)
  expect(hasUnseenClubMeetups(clubId, changedAt)).toBe(isUnseen)
})
