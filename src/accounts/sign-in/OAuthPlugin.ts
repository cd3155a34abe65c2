import { registerPlugin } from '@capacitor/core'
import type { AuthProviderName } from './OAuthContext'

/** The phone app's own sign-in with a provider. */
export const OAuthPlugin = registerPlugin<{
  /** Rejects with an `errorMessage`, which also tells that the person has cancelled. */
  signIn(options: { provider: AuthProviderName }): Promise<{ authCode?: string }>
  signOut(): Promise<void>
}>('OAuth')
