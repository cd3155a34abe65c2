import { BaseStorage } from '@/core/storage/BaseStorage'

interface UserLocationRecord {
  /** Until then the backend is told often where the person is. In epoch milliseconds; 0 when nothing is shared. */
  locationShareExpiresAt: number
}

export const UserLocationStore = new BaseStorage<UserLocationRecord>('UserLocationStore', {
  locationShareExpiresAt: 0,
})
