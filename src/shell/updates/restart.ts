import { TimeMs } from '@/core/time/TimeMs'
import { timeout } from '@/core/time/timeout'

const PATIENCE_MS = 10 * TimeMs.SECOND

/**
 * Waits for the phone to restart the app, and rejects if it doesn't. An iPhone answers while this page is still
 * running. The page must not carry on, or it would open the link that is meant for the restarted app.
 */
export async function restart(request: Promise<void>): Promise<never> {
  await request
  return timeout(PATIENCE_MS, 'restart')
}
