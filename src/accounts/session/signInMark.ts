import { QueryKeys } from '@/core/navigation/routes/QueryKeys'
import { webStorage } from '@/core/storage/webStorage'

const KEY = QueryKeys.root.signInId
const storage = webStorage('session')

/**
 * Whether the browser stores anything for the page. If it doesn't, there are no marks, and a session lasts until the
 * page is closed.
 */
export function canLeaveMarks(): boolean {
  storage.set('probe', 'true')
  const isKept = storage.get('probe') !== null
  storage.remove('probe')
  return isKept
}

/**
 * Distinguishes a tab that comes back from a sign-in page from one that follows somebody's link. A site that has opened
 * a tab can send it anywhere, even while it is at a sign-in page, but doesn't know the id.
 */
export const signInMark = {
  /** Returns the id that the sign-in page has to send back in the address. */
  leave(): string {
    const id = crypto.randomUUID()
    storage.set(KEY, id)
    return id
  },

  /** A mark counts for one start of the app: somebody who comes back without a session has changed their mind. */
  take(search: string): boolean {
    const id = storage.get(KEY)
    const isBack = id !== null && new URLSearchParams(search).get(KEY) === id
    storage.remove(KEY)
    return isBack
  },
}
