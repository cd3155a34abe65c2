import { parseTimestampMs } from '@/core/time/parseTimestampMs'
import { UnreadMeetupStore } from './UnreadMeetupStore'

/** Whether a club's meetups have changed since the person last opened them. */
export function hasUnseenClubMeetups(clubId: string, feedLastUpdatedAt: string | null | undefined): boolean {
  if (!feedLastUpdatedAt) return false
  const seenAt = UnreadMeetupStore.getTimestampMs(clubId)
  return !seenAt || parseTimestampMs(feedLastUpdatedAt) > parseTimestampMs(String(seenAt))
}
