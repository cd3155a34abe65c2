import { TimeMs } from '../time/TimeMs'
import { delay } from '../time/timeout'

const LONGEST_WAIT_MS = 5 * TimeMs.SECOND
const ANSWER_TIMEOUT_MS = 30 * TimeMs.SECOND

/**
 * Asks the server of the app's own files for a sign of life, for when nobody minds how long that takes. For the phone app
 * this is the phone itself, and iPhones don't answer for a file that is missing.
 */
export const pingServer = (): Promise<boolean> =>
  fetch('/favicon.ico', {
    method: 'HEAD',
    cache: 'no-store',
    signal: AbortSignal.timeout(ANSWER_TIMEOUT_MS),
  }).then(
    ({ status }) => status < 500,
    () => false,
  )

/**
 * Without a server, the browser could not load the page again, and would show its own error in place of the app. Where
 * the signal is poor, phones count as online all the same.
 */
export const isServerInReach = (): Promise<boolean> =>
  Promise.race([pingServer(), delay(LONGEST_WAIT_MS).then(() => false)])
