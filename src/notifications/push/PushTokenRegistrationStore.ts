import { BaseStorage } from '@/core/storage/BaseStorage'

interface PushTokenRegistration {
  token: string
  /** An ISO date-time. Empty if the backend may not have the token. */
  registeredAt: string
}

class PushTokenRegistrationStorage extends BaseStorage<Record<string, PushTokenRegistration>> {
  /** Has the phone register again. Its token stays here, so that a logout can still withdraw it. */
  expire(): void {
    for (const [userId, entry] of Object.entries({ ...this.getStore() }))
      this.set(userId, { ...entry!, registeredAt: '' })
  }
}

/** The token that was last sent to the backend from this device, by the id of the person it notifies. */
export const PushTokenRegistrationStore = new PushTokenRegistrationStorage('PushTokenRegistrationStore')
