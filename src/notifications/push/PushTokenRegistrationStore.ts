import { BaseStorage } from '@/core/storage/BaseStorage'

interface PushTokenRegistration {
  token: string
  /** An ISO date-time. */
  registeredAt: string
}

/** The token that the backend has last been sent for each person who has signed in on this device, by user id. */
export const PushTokenRegistrationStore = new BaseStorage<Record<string, PushTokenRegistration>>(
  'PushTokenRegistrationStore',
)
