import { registerPlugin } from '@capacitor/core'
import type { AuthProviderName } from './OAuthContext'

/** The phone app's own sign-in with a provider. */
export const OAuthPlugin = registerPlugin<{
  /** Rejects with an `errorMessage` that tells when the person has given up. */
  signIn(options: { provider: AuthProviderName }): Promise<{ authCode?: string }>
  signOut(): Promise<void>
}>('OAuth')
