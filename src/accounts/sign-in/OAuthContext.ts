import { createContext, useContext } from 'react'

export type AuthProviderName = 'google' | 'facebook' | 'apple'

export interface OAuth {
  /**
   * Signs in on the phone. Resolves once the tokens are stored, with true; with false when there are none, since the
   * person has given up there or `isStillWanted` says so.
   */
  authenticateWithOAuth(provider: AuthProviderName, isStillWanted?: () => boolean): Promise<boolean>
}

export const OAuthContext = createContext<OAuth>({ authenticateWithOAuth: async () => false })

export const useOAuth = (): OAuth => useContext(OAuthContext)
