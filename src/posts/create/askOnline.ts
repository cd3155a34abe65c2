import { nextNetworkReturn } from '@/core/http/networkReturns'

/** Without a network, waits until it is back and asks again. */
export async function askOnline<Answer>(ask: () => Promise<Answer>): Promise<Answer> {
  try {
    return await ask()
  } catch (failure) {
    if (navigator.onLine) throw failure
    await nextNetworkReturn()
    return askOnline(ask)
  }
}
