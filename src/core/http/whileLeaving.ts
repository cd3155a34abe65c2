import { TimeMs } from '../time/TimeMs'
import { delay } from '../time/timeout'

/** An address that opens another app does not take the page away. Then what has failed is told after this time. */
const LONGEST_LEAVING_MS = 5 * TimeMs.SECOND

let leaving: Promise<void> | null = null

window.addEventListener('beforeunload', () => {
  leaving = delay(LONGEST_LEAVING_MS)
})

/**
 * WebKit ends the requests of a page as soon as somebody leaves it, but shows it until the next page has answered.
 * Whoever waits here before telling a failure tells no false one.
 */
export const whileLeaving = async (): Promise<void> => leaving ?? undefined
