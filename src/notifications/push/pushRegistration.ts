import type { Environment } from 'relay-runtime'
import { hasEnded } from '@/core/graphql/createGraphQLEnvironment'
import { getFailureKind } from '@/core/graphql/getFailureKind'
import { onNetworkRecovery } from '@/core/http/networkRecoveries'
import { logError } from '@/core/reporting/logError'
import { storedSession } from '@/core/session/storedSession'
import { parseTimestampMs } from '@/core/time/parseTimestampMs'
import { TimeMs } from '@/core/time/TimeMs'
import { PHONE_APP } from './PHONE_APP'
import { PushTokenRegistrationStore } from './PushTokenRegistrationStore'
import { dropUnregistration } from './pushUnregistrations'
import { RegisterFcmTokenMutation } from './RegisterFcmTokenMutation'

/** After this time, the phone is registered again even if its token has not changed. */
const REGISTRATION_LIFETIME_MS = 30 * TimeMs.DAY

/** The backend forgets the phone together with the session, so each new sign-in registers it again. */
function isRegistered(userId: string, token: string, signedInAt: string): boolean {
  const entry = PushTokenRegistrationStore.get(userId)
  return (
    entry?.token === token &&
    entry.signedInAt === signedInAt &&
    Date.now() - parseTimestampMs(entry.registeredAt) < REGISTRATION_LIFETIME_MS
  )
}

/** The registration that is on its way. A phone may report the same token several times at once. */
let sending = ''

/** Cancels the retry for the latest token: the phone may change it, or report it again. */
let stopWaiting = () => {}

/** Registers the phone's push token unless the backend has it. Without that, the phone stays silent: never give up. */
export async function registerToken(environment: Environment, userId: string, token: string): Promise<void> {
  const registration = `${userId} ${token}`
  if (sending === registration || hasEnded(environment)) return
  stopWaiting()
  sending = registration
  /** False once a logout has withdrawn it. */
  const isWanted = () => PushTokenRegistrationStore.get(userId)?.token === token
  try {
    const { signedInAt } = await storedSession.read()
    if (isRegistered(userId, token, signedInAt)) return
    // The phone notifies one person. Anybody who was here earlier and comes back has to be registered again.
    PushTokenRegistrationStore.clear()
    // The backend may have the token even if its answer is lost, and a logout has to withdraw it in that case, too.
    PushTokenRegistrationStore.set(userId, { token, registeredAt: '' })
    await dropUnregistration(userId, isWanted)
    if (isWanted()) await RegisterFcmTokenMutation.commit(environment, { fcmToken: token, ...PHONE_APP })
    const registeredAt = new Date().toISOString()
    if (isWanted()) PushTokenRegistrationStore.set(userId, { token, registeredAt, signedInAt })
  } catch (error) {
    logError('RegisterFcmTokenMutation', 'attachPushListeners', 'PushNotificationProvider', error)
    if (getFailureKind(error) === 'outOfReach')
      stopWaiting = onNetworkRecovery(() => isWanted() && registerToken(environment, userId, token))
  } finally {
    if (sending === registration) sending = ''
  }
}
