import { BaseStorage } from '@/core/storage/BaseStorage'

/** A live location that the person shares from this device. */
export interface OwnShare {
  id: string
  userId: string
  /** In epoch milliseconds, by this device's clock. */
  expiresAt: number
  /** When the meetup ends whose guests see the person, by this device's clock. Missing for a conversation. */
  meetupEndsAt?: number
}

interface UserLocationRecord {
  shares: readonly OwnShare[]
  /** The id of the phone's own watch, which continues when the page is reloaded. Empty if there is none. */
  watcherId: string
}

export const UserLocationStore = new BaseStorage<UserLocationRecord>('UserLocationStore', {
  shares: [],
  watcherId: '',
})
