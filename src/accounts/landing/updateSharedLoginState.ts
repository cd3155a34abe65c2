import { isEqual } from 'es-toolkit'
import { isStandalone } from '@/core/platform/platform'
import { logError } from '@/core/reporting/logError'
import { TimeMs } from '@/core/time/TimeMs'
import { timeout } from '@/core/time/timeout'
import type { SharedLoginToken } from '../shared-login/SharedLoginToken'
import { getSharedLoginToken, validateSharedLoginToken } from '../shared-login/sharedLogin'

const LIMIT_MS = 5 * TimeMs.SECOND

export interface SharedLogin {
  token: SharedLoginToken
  hasQuillmarAccount: boolean
}

async function findSharedLogin(held: SharedLogin | null): Promise<SharedLogin | null> {
  const token = await getSharedLoginToken()
  if (!token || isEqual(token, held?.token)) return held
  const { validToken, hasQuillmarAccount } = await validateSharedLoginToken(token)
  return validToken ? { token, hasQuillmarAccount } : held
}

/**
 * Finds the login that a game has left on the phone. If the backend accepts none, `held` stays. Failures are only
 * logged, because people can still sign in another way.
 */
export async function updateSharedLoginState(held: SharedLogin | null): Promise<SharedLogin | null> {
  if (!isStandalone) return null
  try {
    return await Promise.race([findSharedLogin(held), timeout(LIMIT_MS, 'shared login')])
  } catch (error) {
    logError('findSharedLogin', 'updateSharedLoginState', 'updateSharedLoginState', error)
    return held
  }
}
