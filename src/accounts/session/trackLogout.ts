import type { Environment } from 'relay-runtime'
import { trackAction } from '@/core/analytics/trackAction'
import { delay } from '@/core/time/timeout'

const TIMEOUT_MS = 2000

/** Reports the logout while the session still has its tokens. Waits for the response for 2 s at most. */
export async function trackLogout(environment: Environment, loginMethod: string): Promise<void> {
  const track = (actionType: string) =>
    trackAction(environment, { actionType, jsonPayload: {} }, 'trackLogout', 'AuthProvider')
  const isAnswered = await Promise.race([track('Logout').then(() => true), delay(TIMEOUT_MS)])
  // Not after a timeout: this request might be sent with the tokens of the next person.
  if (isAnswered && loginMethod === 'shared_login') void track('SharedLoginLogout')
}
