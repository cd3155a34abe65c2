import type { Environment } from 'relay-runtime'
import { UnsentMessageStore } from '@/chat/core/sending/UnsentMessageStore'
import { isStandalone } from '@/core/platform/platform'
import { setErrorReportUser } from '@/core/reporting/errorReports'
import { logError } from '@/core/reporting/logError'
import { storedSession } from '@/core/session/storedSession'
import { DraftStore } from '@/core/storage/DraftStore'
import { PendingRouteStore } from '@/core/storage/PendingRouteStore'
import { TimeMs } from '@/core/time/TimeMs'
import { timeout } from '@/core/time/timeout'
import { OAuthPlugin } from '../sign-in/OAuthPlugin'
import { forgetHelpDeskUser } from './forgetHelpDeskUser'
import { trackLogout } from './trackLogout'

/** Nobody stays signed in because the network is slow. */
const LOADING_MS = 2 * TimeMs.SECOND

/** Runs a step and only logs its failure: once the tokens are gone, the session has ended in any case. */
const attempt = async (name: string, step: () => unknown): Promise<void> => {
  try {
    await step()
  } catch (error) {
    logError(name, 'performMainLogoutRoutine', 'AuthProvider', error)
  }
}

/** Removes from the device what identifies the signed-in person, the page that was waiting for them and what they write. */
export async function endSession(environment: Environment): Promise<void> {
  const { sessionToken, loginMethod } = await storedSession.read()
  await Promise.all([
    sessionToken && trackLogout(environment, loginMethod),
    attempt('endLocationServices', async () => {
      const loading = import('@/location/endLocationServices')
      const { endLocationServices } = await Promise.race([
        loading,
        timeout(LOADING_MS, 'endLocationServices'),
      ])
      await endLocationServices(environment)
    }),
  ])
  await storedSession.clear()
  PendingRouteStore.clearRoute()
  DraftStore.clear()
  UnsentMessageStore.clear()
  await attempt('updateHelpshiftConfig', forgetHelpDeskUser)
  if (isStandalone) await attempt('signOut', () => OAuthPlugin.signOut())
  setErrorReportUser(null)
}
