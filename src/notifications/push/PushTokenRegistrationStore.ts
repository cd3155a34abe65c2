import { BaseStorage } from '@/core/storage/BaseStorage'

interface PushTokenRegistration {
  token: string
  /** An ISO date-time. Empty if the backend may not have the token. */
  registeredAt: string
  /** When the person signed in, from `storedSession`. It identifies the sign-in, whatever the clock says by now. */
  signedInAt?: string
}

/** The token that was last sent to the backend from this device, by the id of the person it notifies. */
export const PushTokenRegistrationStore = new BaseStorage<Record<string, PushTokenRegistration>>(
  'PushTokenRegistrationStore',
)
