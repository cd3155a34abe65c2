import { type PropsWithChildren, useMemo } from 'react'
import { useAuthProvider } from '../session/AuthContext'
import { type OAuth, OAuthContext } from './OAuthContext'
import { OAuthPlugin } from './OAuthPlugin'
import { requestSessionToken } from './requestSessionToken'

export function OAuthProvider({ children }: PropsWithChildren) {
  const { saveTokens } = useAuthProvider()
  const oAuth = useMemo(
    (): OAuth => ({
      async authenticateWithOAuth(provider) {
        const { authCode } = await OAuthPlugin.signIn({ provider })
        if (!authCode) return
        await saveTokens('', await requestSessionToken(provider, authCode), provider)
      },
    }),
    [saveTokens],
  )
  return <OAuthContext value={oAuth}>{children}</OAuthContext>
}
