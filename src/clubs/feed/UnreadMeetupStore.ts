import { BaseStorage } from '@/core/storage/BaseStorage'

interface UnreadMeetupRecord {
  /** When any club's meetups were last opened, in milliseconds since 1970; empty before. */
  lastUpdatedAt: number | ''
  /** When this club's meetups were last opened, as ISO 8601 text. */
  [clubId: string]: string | number
}

class UnreadMeetupStorage extends BaseStorage<UnreadMeetupRecord> {
  getTimestampMs = (clubId: string) => this.get(clubId) || ''
  setTimestampMs = (clubId: string, time: string) => this.set(clubId, time)
  setLastUpdatedAt = () => this.set('lastUpdatedAt', Date.now())
}

/** What the user has seen of each club's meetups. */
export const UnreadMeetupStore = new UnreadMeetupStorage('UnreadMeetupStore', { lastUpdatedAt: '' })
