import { QueryKeys } from '@/core/navigation/routes/QueryKeys'
import { webStorage } from '@/core/storage/webStorage'
import { closedPage } from './closedPage'

const KEY = QueryKeys.root.signInId
const CLOSED_KEY = 'isClosedPage'
const storage = webStorage('session')

/**
 * Whether this browser keeps anything for the page. Where it doesn't, there are no marks, and a session lasts until the page
 * closes.
 */
export function canLeaveMarks(): boolean {
  storage.set('probe', 'true')
  const isKept = storage.get('probe') !== null
  storage.remove('probe')
  return isKept
}

let answer = ''

/**
 * Tells a tab that comes back from a sign-in page from one that follows somebody's link. The site that has opened a tab can
 * lead it anywhere, also while it is at a sign-in page, but doesn't know the id.
 */
export const signInMark = {
  /** Returns the id that the sign-in page has to bring back in the address. */
  leave(): string {
    const id = crypto.randomUUID()
    storage.set(KEY, id)
    // The way back is a new entry in the history.
    if (closedPage.isPresent()) storage.set(CLOSED_KEY, 'true')
    return id
  },

  /** It counts for one start of the app: who comes back without a session has changed their mind. */
  take(search: string): boolean {
    const id = storage.get(KEY)
    const isBack = id !== null && new URLSearchParams(search).get(KEY) === id
    if (isBack && storage.get(CLOSED_KEY)) closedPage.mark()
    storage.remove(KEY)
    storage.remove(CLOSED_KEY)
    answer = id === null ? '' : search
    return isBack
  },

  /**
   * The query with which a sign-in page has led to this page, for the first who asks. Empty if this tab was at none, whatever
   * the address says. It counts without the id, too: who refuses somebody may leave out the rest of the address.
   */
  takeAnswer(): string {
    const taken = answer
    answer = ''
    return taken
  },
}
