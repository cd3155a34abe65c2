import { BaseStorage } from '@/core/storage/BaseStorage'

interface PushTokenRegistration {
  token: string
  /** An ISO date-time. Empty if the backend may not have the token. */
  registeredAt: string
  /** When its session was stored, as `tokenSavedAt`. It identifies the session, whatever the clock says by now. */
  sessionSavedAt?: string
}

/** The token that was last sent to the backend from this device, by the id of the person it notifies. */
export const PushTokenRegistrationStore = new BaseStorage<Record<string, PushTokenRegistration>>(
  'PushTokenRegistrationStore',
)
