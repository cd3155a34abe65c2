import { webStorage } from '../../storage/webStorage'
import { isAtStart } from './BrowserBackHandler'

const KEY = 'hasFormerPages'
const storage = webStorage('session')

/**
 * The pages that were open before a logout. The web view could still go back to them, but they belong to the person who
 * has left.
 */
export const formerPages = {
  /** Call this right before the app restarts. */
  leaveBehind: (): void => storage.set(KEY, 'true'),
  /** Whether the next step back would lead to them. */
  areNext: (): boolean => isAtStart() && storage.get(KEY) !== null,
}
