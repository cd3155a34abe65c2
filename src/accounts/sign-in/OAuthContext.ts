import { createContext, useContext } from 'react'

export type AuthProviderName = 'google' | 'facebook' | 'apple'

export interface OAuth {
  /** Signs in on the phone. Resolves once the tokens are stored; without a code from the provider nothing is. */
  authenticateWithOAuth(provider: AuthProviderName): Promise<void>
}

export const OAuthContext = createContext<OAuth>({ authenticateWithOAuth: async () => {} })

export const useOAuth = (): OAuth => useContext(OAuthContext)
