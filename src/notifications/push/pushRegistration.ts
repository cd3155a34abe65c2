import type { Environment } from 'relay-runtime'
import { isIOS } from '@/core/platform/platform'
import { logError } from '@/core/reporting/logError'
import { TimeMs } from '@/core/time/TimeMs'
import { PushTokenRegistrationStore } from './PushTokenRegistrationStore'
import { RegisterFcmTokenMutation } from './RegisterFcmTokenMutation'
import { UnregisterFcmTokenMutation } from './UnregisterFcmTokenMutation'

/** After this time, the phone is registered again even if its token is the same. */
const REGISTRATION_LIFETIME_MS = 30 * TimeMs.DAY

const APP = { game: 'quillmar', os: isIOS ? 'ios' : 'android' }

const isRegistered = (userId: string, token: string): boolean => {
  const entry = PushTokenRegistrationStore.get(userId)
  return entry?.token === token && Date.now() - Date.parse(entry.registeredAt) < REGISTRATION_LIFETIME_MS
}

/** Registers the phone's push token unless the backend has it. After a failure, the phone's next event tries again. */
export async function registerToken(environment: Environment, userId: string, token: string): Promise<void> {
  if (isRegistered(userId, token)) return
  try {
    await RegisterFcmTokenMutation.commit(environment, { fcmToken: token, ...APP })
    PushTokenRegistrationStore.set(userId, { token, registeredAt: new Date().toISOString() })
  } catch (error) {
    logError('RegisterFcmTokenMutation', 'attachPushListeners', 'PushNotificationProvider', error)
  }
}

export async function unregisterPushNotifications(environment: Environment, userId: string): Promise<void> {
  const entry = PushTokenRegistrationStore.get(userId)
  if (!entry) return
  // Expired first: if the backend does it but the response is lost, the next sign-in registers the phone again.
  PushTokenRegistrationStore.set(userId, { ...entry, registeredAt: new Date(0).toISOString() })
  await UnregisterFcmTokenMutation.commit(environment, { fcmToken: entry.token, ...APP })
  PushTokenRegistrationStore.remove(userId)
}
