import { type SessionTokens, sendInSession } from '@/core/graphql/sendInSession'
import { onNetworkReturn } from '@/core/http/networkReturns'
import { createTurns } from '@/core/state/createTurns'
import { BasePreferencesStorage } from '@/core/storage/BasePreferencesStorage'
import { TimeMs } from '@/core/time/TimeMs'
import { PHONE_APP } from './PHONE_APP'
import { PushTokenRegistrationStore } from './PushTokenRegistrationStore'

interface Unregistration {
  fcmToken: string
  session: SessionTokens
}

/**
 * Who has left this phone while the backend still notifies them here, by user id. Only they themselves can end that, so
 * this alone keeps a session beyond its end: until the backend has answered, or they sign in again.
 */
const UnregistrationStore = new BasePreferencesStorage<Record<string, Unregistration>>(
  'PushUnregistrationStore',
)

const MUTATION = `mutation UnregisterFcmTokenMutation($input: UnregisterFcmTokenInput!) {
  unregisterFcmToken(input: $input) { user { id } }
}`

const RETRY_MS = TimeMs.MINUTE

const inTurn = createTurns()

let retry: ReturnType<typeof setTimeout> | undefined

/** Sends what waits. What fails waits for the network, or for the next minute where the signal is poor. */
const sendUnregistrations = (): Promise<void> =>
  inTurn(async () => {
    await UnregistrationStore.loaded
    clearTimeout(retry)
    for (const [userId, unregistration] of Object.entries({ ...UnregistrationStore.getStore() })) {
      const { fcmToken, session } = unregistration!
      try {
        // A refusal ends it, too: a session that is over has no say any more.
        await sendInSession(session, MUTATION, { input: { fcmToken, ...PHONE_APP } })
        UnregistrationStore.remove(userId)
      } catch {
        retry = setTimeout(sendUnregistrations, RETRY_MS)
        return
      }
    }
  })

/** For the start of the app. */
export function resumeUnregistrations(): void {
  onNetworkReturn(sendUnregistrations)
  void sendUnregistrations()
}

/** Ends the notifications of somebody who leaves this phone: now, or as soon as the backend can be reached. */
export async function unregisterPushNotifications(userId: string, session: SessionTokens): Promise<void> {
  const registration = PushTokenRegistrationStore.get(userId)
  if (!registration) return
  await UnregistrationStore.loaded
  UnregistrationStore.set(userId, { fcmToken: registration.token, session })
  PushTokenRegistrationStore.remove(userId)
  await sendUnregistrations()
}

/** Whoever signs in again wants to be notified. What their log-out has left would silence the phone. */
export const dropUnregistration = (userId: string): Promise<void> =>
  inTurn(async () => {
    await UnregistrationStore.loaded
    UnregistrationStore.remove(userId)
  })
