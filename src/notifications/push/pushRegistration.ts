import type { Environment } from 'relay-runtime'
import { logError } from '@/core/reporting/logError'
import { TimeMs } from '@/core/time/TimeMs'
import { PHONE_APP } from './PHONE_APP'
import { PushTokenRegistrationStore } from './PushTokenRegistrationStore'
import { dropUnregistration } from './pushUnregistrations'
import { RegisterFcmTokenMutation } from './RegisterFcmTokenMutation'

/** After this time, the phone is registered again even if its token is the same. */
const REGISTRATION_LIFETIME_MS = 30 * TimeMs.DAY

const isRegistered = (userId: string, token: string): boolean => {
  const entry = PushTokenRegistrationStore.get(userId)
  return entry?.token === token && Date.now() - Date.parse(entry.registeredAt) < REGISTRATION_LIFETIME_MS
}

/** Registers the phone's push token unless the backend has it. After a failure, the phone's next event tries again. */
export async function registerToken(environment: Environment, userId: string, token: string): Promise<void> {
  if (isRegistered(userId, token)) return
  try {
    await dropUnregistration(userId)
    await RegisterFcmTokenMutation.commit(environment, { fcmToken: token, ...PHONE_APP })
    PushTokenRegistrationStore.set(userId, { token, registeredAt: new Date().toISOString() })
  } catch (error) {
    logError('RegisterFcmTokenMutation', 'attachPushListeners', 'PushNotificationProvider', error)
  }
}
