import { createContext, useContext } from 'react'

export type AuthProviderName = 'google' | 'facebook' | 'apple'

export interface OAuth {
  /**
   * Signs in on the phone. Resolves with true once the tokens are stored, or with false if the person has cancelled the
   * sign-in or `isStillWanted` returns false.
   */
  authenticateWithOAuth(provider: AuthProviderName, isStillWanted?: () => boolean): Promise<boolean>
}

export const OAuthContext = createContext<OAuth>({ authenticateWithOAuth: async () => false })

export const useOAuth = (): OAuth => useContext(OAuthContext)
