import { TimeMs } from '../time/TimeMs'
import { delay } from '../time/timeout'

const LONGEST_WAIT_MS = 5 * TimeMs.SECOND
const ANSWER_TIMEOUT_MS = 30 * TimeMs.SECOND

/**
 * Asks the server of the app's own files for a sign of life, when it doesn't matter how long that takes. For the phone
 * app, this is the phone itself, and iPhones don't answer for a missing file. A web page in its place comes from the
 * network, such as the sign-in page of a café's Wi-Fi.
 */
export const pingServer = (): Promise<boolean> =>
  fetch('/favicon.ico', {
    method: 'HEAD',
    cache: 'no-store',
    signal: AbortSignal.timeout(ANSWER_TIMEOUT_MS),
  }).then(
    ({ status, headers }) => status < 500 && !headers.get('Content-Type')?.startsWith('text/html'),
    () => false,
  )

/**
 * Check this before a reload: without a server, the browser could not load the page again and would show its own error
 * in place of the app. Phones count as online even where the signal is poor.
 */
export const isServerInReach = (): Promise<boolean> =>
  Promise.race([pingServer(), delay(LONGEST_WAIT_MS).then(() => false)])
