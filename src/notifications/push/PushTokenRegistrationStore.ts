import { BaseStorage } from '@/core/storage/BaseStorage'

interface PushTokenRegistration {
  token: string
  /** An ISO date-time. */
  registeredAt: string
}

/** The token that the backend has last been sent on this device, by the id of the person for whom it rings. */
export const PushTokenRegistrationStore = new BaseStorage<Record<string, PushTokenRegistration>>(
  'PushTokenRegistrationStore',
)
