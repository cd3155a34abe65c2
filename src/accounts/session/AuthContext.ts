import { createContext, useContext } from 'react'
import type { SearchParam } from '@/core/analytics/UtmSourceContext'

export type Outcome = 'success' | 'failed'

/** The sign-in session. */
export interface Auth {
  /** Whether somebody is using the signed-in app. Set by `useBoot` once the backend knows the session. */
  isLoggedIn: boolean
  setIsLoggedIn(isLoggedIn: boolean): void

  /** Takes the tokens that a sign-in page has put into an address. */
  extractTokensFromLaunchUrl(url: string): Promise<void>
  saveTokens(csrfToken: string, sessionToken: string, loginMethod: string): Promise<void>
  /** Whether a session token is stored, valid or not. */
  isPresumablyLoggedInAsync(): Promise<boolean>
  /** Renews an old session on the phone. Never rejects. */
  refreshSession(): Promise<Outcome>
  performEmbedLogin(): Promise<Outcome>
  /** The session as query parameters, which sign the person in on another page of the product. */
  getAuthParams(): Promise<SearchParam[]>

  /**
   * Ends the session and reloads the app. Never resolves, since the page goes away. Pass "refusal" if moderation has
   * ended the session, not the person: what they have written is then kept for them.
   */
  logout(end?: 'logout' | 'refusal'): Promise<void>
  /** Ends the session in place; the logged-out screen follows. */
  logoutGracefully(): Promise<void>

  /** While these listen, a refused request (401 or 403) logs the person out. One without a token isn't even sent. */
  listenFor401Responses(): void
  stopListeningFor401s(): void
  listenForNoToken(): void
  stopListeningForNoToken(): void

  /**
   * Call this when the app was opened from a game, where the person may play under another account. Resolves unless they
   * change to that one. The app then starts again at the `route`, by default at the present page.
   */
  handleDeepLinkFromGame(gameCode: string, route?: string): Promise<void>

  /** Why a sign-in page has sent the person back: "unauthorized" or an empty string. */
  authErrorCode: string
  setAuthErrorCode(code: string): void
  extractAuthErrorCodeIfNeeded(url: string): void
}

const doNothing = () => {}
const resolve = async () => {}
const fail = async () => 'failed' as const

export const AuthContext = createContext<Auth>({
  isLoggedIn: false,
  setIsLoggedIn: doNothing,
  extractTokensFromLaunchUrl: resolve,
  saveTokens: resolve,
  isPresumablyLoggedInAsync: async () => false,
  refreshSession: fail,
  performEmbedLogin: fail,
  getAuthParams: async () => [],
  logout: resolve,
  logoutGracefully: resolve,
  listenFor401Responses: doNothing,
  stopListeningFor401s: doNothing,
  listenForNoToken: doNothing,
  stopListeningForNoToken: doNothing,
  handleDeepLinkFromGame: resolve,
  authErrorCode: '',
  setAuthErrorCode: doNothing,
  extractAuthErrorCodeIfNeeded: doNothing,
})

export const useAuthProvider = (): Auth => useContext(AuthContext)
