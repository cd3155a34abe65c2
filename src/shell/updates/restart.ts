import { TimeMs } from '@/core/time/TimeMs'
import { timeout } from '@/core/time/timeout'

const PATIENCE_MS = 10 * TimeMs.SECOND

/**
 * Waits for the phone to start the app anew, and fails when it doesn't. An iPhone answers while this page is still there:
 * it must not go on, or it would open the link that the next one is to find.
 */
export async function restart(request: Promise<void>): Promise<never> {
  await request
  return timeout(PATIENCE_MS, 'restart')
}
