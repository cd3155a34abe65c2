import { webStorage } from '@/core/storage/webStorage'

const KEY = 'isSigningIn'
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

/** Tells a tab that has gone to a sign-in page from one that follows somebody's link. */
export const signInMark = {
  leave: (): void => storage.set(KEY, 'true'),

  /** It counts for one start of the app: who comes back without a session has changed their mind. */
  take(): boolean {
    const isThere = storage.get(KEY) !== null
    storage.remove(KEY)
    return isThere
  },
}
