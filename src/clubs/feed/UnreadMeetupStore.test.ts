import { expect, it } from 'vitest'
import { UnreadMeetupStore } from './UnreadMeetupStore'

it('a club that was never visited has no time', async () => {
  UnreadMeetupStore.setTimestampMs('a', '2026-01-01T00:00:00.000Z')
  expect(['a', 'b'].map(UnreadMeetupStore.getTimestampMs)).toEqual(['2026-01-01T00:00:00.000Z', ''])
})
