import { BaseStorage } from '@/core/storage/BaseStorage'

interface UserLocationRecord {
  /** Until then somebody may be following the person. In epoch milliseconds; 0 when nobody is. */
  locationShareExpiresAt: number
}

export const UserLocationStore = new BaseStorage<UserLocationRecord>('UserLocationStore', {
  locationShareExpiresAt: 0,
})
