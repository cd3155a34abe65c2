import { webStorage } from '../storage/webStorage'
import { AppInterop } from './AppInterop'

const KEY = 'isVisitedFromGame'
const storage = webStorage('session')

/**
 * Distinguishes a page that a game opens from one that a link in its web view leads to: the game only opens the app
 * while the player is not in it.
 */
export const gameVisit = {
  /** Lasts until the player returns to the game, or the game closes or hides the web view. */
  begin(): void {
    const note = () => storage.set(KEY, 'true')
    const end = () => storage.remove(KEY)
    const endIfHidden = () => document.hidden && end()
    note()
    // The game may only hide the page, and show it again for the next visit. Nobody follows a link without a tap.
    document.addEventListener('click', note, true)
    AppInterop.addLogoutListener(end)
    // Games can also hide the page with a button of their own. A link hides it, too, but only after `pagehide`.
    document.addEventListener('visibilitychange', endIfHidden)
    window.addEventListener('pagehide', () => document.removeEventListener('visibilitychange', endIfHidden))
  },
  isOngoing: (): boolean => storage.get(KEY) !== null,
}
