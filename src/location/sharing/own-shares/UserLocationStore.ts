import { BaseStorage } from '@/core/storage/BaseStorage'

/** A live location that the person shares from this device. */
export interface OwnShare {
  id: string
  userId: string
  /** In epoch milliseconds, by this device's clock. */
  expiresAt: number
}

interface UserLocationRecord {
  shares: readonly OwnShare[]
  /** Of the phone's own watch, which goes on when the page loads anew. Empty while there is none. */
  watcherId: string
}

export const UserLocationStore = new BaseStorage<UserLocationRecord>('UserLocationStore', {
  shares: [],
  watcherId: '',
})
