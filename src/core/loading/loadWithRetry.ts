import { awaitBackend } from '../http/awaitBackend'
import { isServerInReach, pingServer } from '../http/isServerInReach'
import { whileLeaving } from '../http/whileLeaving'
import { TimeMs } from '../time/TimeMs'
import { delay } from '../time/timeout'
import { isReloadPrevented } from './preventReload'
import { reloadPage } from './reloadPage'

const RELOADED_AT = 'reloadedForMissingCodeAt'

/** After a deploy, the code files of the running version may be gone. A reloaded page requests the new ones. */
function reloadOnce(): boolean {
  if (isReloadPrevented()) return false
  try {
    const reloadedAt = Number(sessionStorage.getItem(RELOADED_AT))
    if (Date.now() - reloadedAt < TimeMs.MINUTE) return false
    sessionStorage.setItem(RELOADED_AT, String(Date.now()))
  } catch {
    // Without session storage, the page might reload for ever.
    return false
  }
  reloadPage()
  return true
}

/** Loads code by `import()`. A failed download is tried again, then the page reloads once. */
export async function loadWithRetry<Module>(load: () => Promise<Module>): Promise<Module> {
  try {
    return await load().catch(() => delay(TimeMs.SECOND).then(load))
  } catch (error) {
    await whileLeaving()
    if (!navigator.onLine || !(await isServerInReach())) {
      void awaitBackend(pingServer)
      throw error
    }
  }
  try {
    // Both attempts may have failed without a network that has just come back.
    return await load()
  } catch (error) {
    // The page is about to reload. A promise that never resolves keeps everything as it is until then.
    if (reloadOnce()) return new Promise(() => {})
    throw error
  }
}
