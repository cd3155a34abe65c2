import { BaseStorage } from '@/core/storage/BaseStorage'

interface PushTokenRegistration {
  token: string
  /** An ISO date-time. */
  registeredAt: string
}

/** By the ids of people who have signed in on this device: what the backend has last been told of it. */
export const PushTokenRegistrationStore = new BaseStorage<Record<string, PushTokenRegistration>>(
  'PushTokenRegistrationStore',
)
