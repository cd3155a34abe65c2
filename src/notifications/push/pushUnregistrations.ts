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

/** Ends the notifications of somebody who leaves this phone: now, or as soon as the backend can be reached. */
export async function unregisterPushNotifications(userId: string, session: SessionTokens): Promise<void> {
  const registration = PushTokenRegistrationStore.get(userId)
  if (!registration) return
  PushTokenRegistrationStore.remove(userId)
  const input = { fcmToken: registration.token, ...PHONE_APP }
  await sendLastRequest(getRequestId(userId), session, MUTATION, { input })
}

/**
 * Whoever signs in again wants to be notified. What their log-out has left would silence the phone. They may log out once
 * more before this is done.
 */
export const dropUnregistration = (userId: string, isStillWanted: () => boolean): Promise<void> =>
  dropLastRequest(getRequestId(userId), isStillWanted)
