import { TimeMs } from './TimeMs'
import { delay } from './timeout'

const PAUSE_MS = 2 * TimeMs.SECOND

/** Resolves as soon as the app is on screen. */
const untilShown = () =>
  new Promise<void>((resolve) => {
    const check = () => {
      if (document.hidden) return
      document.removeEventListener('visibilitychange', check)
      resolve()
    }
    document.addEventListener('visibilitychange', check)
    check()
  })

/**
 * Gives a function that acts at once, then once more for all its calls until that is over and two seconds have passed. While
 * nobody sees the app it waits.
 */
export function paced(act: () => Promise<unknown>): () => Promise<void> {
  let isWanted = false
  let isBusy = false
  return async () => {
    isWanted = true
    if (isBusy) return
    isBusy = true
    while (isWanted) {
      // In between, all others call who have heard of the same thing.
      await untilShown()
      isWanted = false
      await Promise.allSettled([act(), delay(PAUSE_MS)])
    }
    isBusy = false
  }
}
