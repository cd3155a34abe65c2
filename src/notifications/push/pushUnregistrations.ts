import { graphql } from 'react-relay'
import { dropLastRequest, sendLastRequest } from '@/core/graphql/lastRequests'
import type { SessionTokens } from '@/core/graphql/sendInSession'
import { PHONE_APP } from './PHONE_APP'
import { PushTokenRegistrationStore } from './PushTokenRegistrationStore'

const MUTATION = graphql`
  mutation UnregisterFcmTokenMutation($input: UnregisterFcmTokenInput!) {
    unregisterFcmToken(input: $input) {
      user {
        id
      }
    }
  }
`

const getRequestId = (userId: string) => `push ${userId}`

/** Stops notifying somebody who leaves this phone: now, or as soon as the backend can be reached. */
export async function unregisterPushNotifications(userId: string, session: SessionTokens): Promise<void> {
  const registration = PushTokenRegistrationStore.get(userId)
  if (!registration) return
  PushTokenRegistrationStore.remove(userId)
  const input = { fcmToken: registration.token, ...PHONE_APP }
  await sendLastRequest(getRequestId(userId), session, MUTATION, { input })
}

/**
 * People who sign in again want to be notified, but a request left over from their logout would stop that. They may
 * log out once more before this is done.
 */
export const dropUnregistration = (userId: string, isStillWanted: () => boolean): Promise<void> =>
  dropLastRequest(getRequestId(userId), isStillWanted)
