import { type PropsWithChildren, useMemo } from 'react'
import { useAuthProvider } from '../session/AuthContext'
import { type OAuth, OAuthContext } from './OAuthContext'
import { OAuthPlugin } from './OAuthPlugin'

export function OAuthProvider({ children }: PropsWithChildren) {
  const { saveTokens } = useAuthProvider()
  const oAuth = useMemo(
    (): OAuth => ({
      async authenticateWithOAuth(provider, isStillWanted = () => true) {
        // Lets somebody who has chosen the wrong account before choose another.
        await OAuthPlugin.signOut().catch(console.error)
        const { authCode } = await OAuthPlugin.signIn({ provider })
        if (!authCode) return false
        const { requestSessionToken } = await import('./requestSessionToken')
        const token = await requestSessionToken(provider, authCode)
        if (!isStillWanted()) return false
        await saveTokens('', token, provider)
        return true
      },
    }),
    [saveTokens],
  )
  return <OAuthContext value={oAuth}>{children}</OAuthContext>
}
