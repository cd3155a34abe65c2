import { nextNetworkRecovery } from '../http/networkRecoveries'
import { getFailureKind } from './getFailureKind'

/** After this many failures, the backend is probably refusing without saying so. */
const MAX_TRIES = 10

/** For what the app does unasked: tries again each time the network is back, until there is an answer or a refusal. */
export async function retryOnRecovery<Answer>(ask: () => Promise<Answer>): Promise<Answer> {
  for (let tries = 1; ; tries++) {
    try {
      return await ask()
    } catch (failure) {
      if (getFailureKind(failure) === 'refused' || tries === MAX_TRIES) throw failure
      await nextNetworkRecovery()
    }
  }
}
