import { TimeMs } from '../time/TimeMs'
import { delay } from '../time/timeout'

/** An address that opens another app does not close the page. Failures are then reported after this time. */
const LONGEST_LEAVING_MS = 5 * TimeMs.SECOND

let leaving: Promise<void> | null = null

window.addEventListener('beforeunload', () => {
  leaving = delay(LONGEST_LEAVING_MS)
})

/**
 * WebKit ends the requests of a page as soon as somebody leaves it, but shows the page until the next one answers.
 * Await this before reporting a failure, so as not to report a false one.
 */
export const whileLeaving = async (): Promise<void> => leaving ?? undefined
