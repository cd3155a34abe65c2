import { TimeMs } from '../time/TimeMs'
import { delay } from '../time/timeout'
import { untilShown } from '../time/untilShown'
import { announceNetworkReturn, countNetworkReturns } from './networkReturns'

const FIRST_PAUSE_MS = 15 * TimeMs.SECOND
/** Whatever fails has another try within a minute. */
const LONGEST_PAUSE_MS = 40 * TimeMs.SECOND

const LONGEST_WAIT_MS = 10 * TimeMs.SECOND

let pause = FIRST_PAUSE_MS
let latestReturnAt = -Infinity
let isWaiting = false
/** How often the network had come back when something failed last. */
let returnsBefore = 0

/** Not all apps at once: the backend may have stumbled over that. */
const rest = (ms: number) => delay(ms * (0.8 + Math.random() * 0.4))

/** Once the device is online again, all have tried again by themselves. Whoever then fails calls anew. */
const isNeeded = () => countNetworkReturns() === returnsBefore

/**
 * Call it when the backend was out of reach. Asks it from time to time, in place of all who have failed, and has them try
 * again once it answers. Where they fail all the same, they rest for longer.
 */
export async function awaitBackend(isThere: () => Promise<boolean>): Promise<void> {
  returnsBefore = countNetworkReturns()
  if (isWaiting) return
  isWaiting = true
  const isNewTrouble = performance.now() - latestReturnAt > 2 * LONGEST_PAUSE_MS
  pause = isNewTrouble ? FIRST_PAUSE_MS : Math.min(2 * pause, LONGEST_PAUSE_MS)
  await rest(pause)
  const ask = async () => {
    if ((await isThere()) && isNeeded()) announceNetworkReturn()
  }
  while (isNeeded()) {
    await untilShown()
    // An answer that is lost takes long to be noticed. Where the signal is poor, one may come during the next pause.
    await Promise.race([ask(), delay(LONGEST_WAIT_MS)])
    if (isNeeded()) await rest(FIRST_PAUSE_MS)
  }
  isWaiting = false
  latestReturnAt = performance.now()
}
