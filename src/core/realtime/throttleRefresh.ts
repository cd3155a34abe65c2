import { clamp } from 'es-toolkit'
import { untilMutationsAnswered } from '../graphql/unansweredMutations'
import { TimeMs } from '../time/TimeMs'
import { delay } from '../time/timeout'
import { untilVisible } from '../time/untilVisible'

const PAUSE_MS = 1.5 * TimeMs.SECOND
/** After this many calls of `act` in a row, each pause is longer than the one before. */
const MAX_QUICK_RUNS = 6
/** The longest pause, as a multiple of `PAUSE_MS`. */
const MAX_PAUSE_FACTOR = 10

/**
 * Returns a function that calls `act` at once. Further calls are combined into one, which waits until `act` is done and
 * a second and a half have passed. If the calls don't stop, it waits longer: in a crowd, something changes every
 * second, and each refresh may load thousands of people. While the app is hidden, nothing is called.
 */
export function throttleRefresh(act: () => Promise<unknown>): () => Promise<void> {
  let isWanted = false
  let isBusy = false
  const refresh = async () => {
    isWanted = true
    if (isBusy) return
    isBusy = true
    for (let run = 1; isWanted; run++) {
      // Others who react to the same event call this during the wait. One run is enough for all of them.
      await untilVisible()
      // The push may be about something that the person is doing right now, and arrive before the answer to it.
      await untilMutationsAnswered(refresh)
      isWanted = false
      await Promise.allSettled([act(), delay(PAUSE_MS * clamp(run - MAX_QUICK_RUNS, 1, MAX_PAUSE_FACTOR))])
    }
    isBusy = false
  }
  return refresh
}
