import { nextNetworkRecovery } from '../http/networkRecoveries'

/** Without a network, waits until it is back and asks again. */
export async function retryWhenOnline<Answer>(ask: () => Promise<Answer>): Promise<Answer> {
  try {
    return await ask()
  } catch (failure) {
    if (navigator.onLine) throw failure
    await nextNetworkRecovery()
    return retryWhenOnline(ask)
  }
}
