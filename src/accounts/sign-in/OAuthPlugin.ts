import { registerPlugin } from '@capacitor/core'
import type { AuthProviderName } from './OAuthContext'

/** The phone app's own sign-in with a provider. */
export const OAuthPlugin = registerPlugin<{
  /**
   * Rejects with an `errorMessage`, even if the person has only cancelled. Until `signOut`, a provider may take the same
   * account again without asking.
   */
  signIn(options: { provider: AuthProviderName }): Promise<{ authCode?: string }>
  signOut(): Promise<void>
}>('OAuth')
