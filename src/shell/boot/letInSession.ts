import { readWebSession } from '@/core/session/webSession'
import { webStorage } from '@/core/storage/webStorage'

const KEY = 'letInSession'
const storage = webStorage('local')

/** The time when it was stored tells a session from others, and is no secret. */
const identify = (): string => readWebSession('tokenSavedAt') ?? ''

/** Whether the web site has let the stored session in when it was last here. */
export const letInSession = {
  isPresent: (): boolean => storage.get(KEY) === identify(),
  remember: (isLetIn: boolean): void => (isLetIn ? storage.set(KEY, identify()) : storage.remove(KEY)),
}
