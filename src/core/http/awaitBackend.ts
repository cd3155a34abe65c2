import { TimeMs } from '../time/TimeMs'
import { delay } from '../time/timeout'
import { untilShown } from '../time/untilShown'
import { announceNetworkReturn, countNetworkReturns } from './networkReturns'

const FIRST_PAUSE_MS = 15 * TimeMs.SECOND
/** Whatever fails has another try within a minute. */
const LONGEST_PAUSE_MS = 40 * TimeMs.SECOND

const LONGEST_WAIT_MS = 10 * TimeMs.SECOND

/** The first pause where a server fails again soon after an answer. */
let longerPause = FIRST_PAUSE_MS
let latestAnswerAt = -Infinity
/** For each server that was out of reach, how often the network had come back before. */
const returnsBefore = new Map<() => Promise<boolean>, number>()

/** Not all apps at once: the backend may have stumbled over that. */
const rest = (ms: number) => delay(ms * (0.8 + Math.random() * 0.4))

/**
 * Call it when a server was out of reach, with the same function for the same server. Asks it from time to time, in place
 * of all who have failed, and has them try again once it answers. Where they fail all the same, they rest for longer.
 *
 * It ends with the next return of the network, whoever announces that: then all try again, and whoever fails calls anew.
 */
export async function awaitBackend(isThere: () => Promise<boolean>): Promise<void> {
  const returns = countNetworkReturns()
  if (returnsBefore.get(isThere) === returns) return
  returnsBefore.set(isThere, returns)
  const isOver = () => countNetworkReturns() > returns

  const isNewTrouble = performance.now() - latestAnswerAt > 2 * LONGEST_PAUSE_MS
  const firstPause = isNewTrouble ? FIRST_PAUSE_MS : longerPause
  const ask = async () => {
    if (!(await isThere()) || isOver()) return
    longerPause = Math.min(2 * firstPause, LONGEST_PAUSE_MS)
    latestAnswerAt = performance.now()
    announceNetworkReturn()
  }
  for (let pause = firstPause; ; pause = FIRST_PAUSE_MS) {
    await rest(pause)
    await untilShown()
    if (isOver()) return
    // When the device is online again, it says so itself.
    if (!navigator.onLine) continue
    // It takes long to notice that an answer is lost. Where the signal is poor, one may come during the next pause.
    await Promise.race([ask(), delay(LONGEST_WAIT_MS)])
  }
}
