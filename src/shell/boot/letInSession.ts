import { readWebSession } from '@/core/session/webSession'
import { webStorage } from '@/core/storage/webStorage'

const KEY = 'letInSession'
const storage = webStorage('local')

/** The time when a session was stored tells it from others, and is no secret. */
const identify = (): string => readWebSession('tokenSavedAt') ?? ''

/** Whether the web site let the stored session in the last time it was opened. */
export const letInSession = {
  isPresent: (): boolean => storage.get(KEY) === identify(),
  remember: (isLetIn: boolean): void => (isLetIn ? storage.set(KEY, identify()) : storage.remove(KEY)),
}
