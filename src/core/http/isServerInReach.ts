import { TimeMs } from '../time/TimeMs'
import { delay } from '../time/timeout'

const LONGEST_WAIT_MS = 5 * TimeMs.SECOND

/**
 * Without a server, the browser could not load the page again, and would show its own error in place of the app. Where
 * the signal is poor, phones count as online all the same.
 */
export const isServerInReach = (): Promise<boolean> =>
  Promise.race([
    fetch('/favicon.ico', { method: 'HEAD', cache: 'no-store' }).then(
      ({ status }) => status < 500,
      () => false,
    ),
    delay(LONGEST_WAIT_MS).then(() => false),
  ])
