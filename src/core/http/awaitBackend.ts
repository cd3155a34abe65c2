import { TimeMs } from '../time/TimeMs'
import { delay } from '../time/timeout'
import { untilVisible } from '../time/untilVisible'
import { announceNetworkRecovery, countNetworkRecoveries } from './networkRecoveries'

const FIRST_PAUSE_MS = 15 * TimeMs.SECOND
/** Whatever fails has another try within a minute. */
const LONGEST_PAUSE_MS = 40 * TimeMs.SECOND

const LONGEST_WAIT_MS = 10 * TimeMs.SECOND

/**
 * Phones cut the connections of an app that is not in front, and take some seconds to find the network again. So for this
 * long after a return, the server is asked every two seconds.
 */
const JUST_BACK_MS = 10 * TimeMs.SECOND
const SHORT_PAUSE_MS = 2 * TimeMs.SECOND
let backAt = -Infinity
document.addEventListener('visibilitychange', () => {
  backAt = performance.now()
})

/** The first pause if a server fails again soon after an answer. */
let longerPause = FIRST_PAUSE_MS
let latestAnswerAt = -Infinity
/** For each server that was out of reach, how often the network had come back by then. */
const recoveriesBefore = new Map<() => Promise<boolean>, number>()

/**
 * Spread out, so that not all apps ask at once: that may be what brought the backend down. The pause ends early when
 * somebody comes back to the app.
 */
const rest = (ms: number) => {
  const isJustBack = performance.now() - backAt < JUST_BACK_MS
  return Promise.race([
    delay(isJustBack ? SHORT_PAUSE_MS : ms * (0.8 + Math.random() * 0.4)),
    new Promise((resolve) => document.addEventListener('visibilitychange', resolve, { once: true })),
  ])
}

/**
 * Call it when a server was out of reach, always with the same function for the same server. Asks the server from time
 * to time on behalf of everybody whose request failed, and has them try again once it answers. If they still fail, the
 * pauses grow.
 *
 * This ends with the next return of the network, whoever announces it: then everybody tries again, and whoever fails
 * calls this again.
 */
export async function awaitBackend(isReachable: () => Promise<boolean>): Promise<void> {
  const recoveries = countNetworkRecoveries()
  if (recoveriesBefore.get(isReachable) === recoveries) return
  recoveriesBefore.set(isReachable, recoveries)
  const isOver = () => countNetworkRecoveries() > recoveries

  const isNewTrouble = performance.now() - latestAnswerAt > 2 * LONGEST_PAUSE_MS
  const firstPause = isNewTrouble ? FIRST_PAUSE_MS : longerPause
  const ask = async () => {
    if (!(await isReachable()) || isOver()) return
    longerPause = Math.min(2 * firstPause, LONGEST_PAUSE_MS)
    latestAnswerAt = performance.now()
    announceNetworkRecovery()
  }
  for (let pause = firstPause; ; pause = FIRST_PAUSE_MS) {
    await rest(pause)
    await untilVisible()
    if (isOver()) return
    // When the device is online again, it announces that itself.
    if (!navigator.onLine) continue
    // It takes long to notice a lost answer. Where the signal is poor, one may still arrive during the next pause.
    await Promise.race([ask(), delay(LONGEST_WAIT_MS)])
  }
}
