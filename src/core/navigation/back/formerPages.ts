import { webStorage } from '../../storage/webStorage'
import { isAtStart } from './BrowserBackHandler'

const KEY = 'hasFormerPages'
const storage = webStorage('session')

/**
 * The pages before the one at which the app has restarted. The web view could still go back to them, but they belong to
 * somebody who has logged out.
 */
export const formerPages = {
  leaveBehind: (): void => storage.set(KEY, 'true'),
  areNext: (): boolean => isAtStart() && storage.get(KEY) !== null,
}
