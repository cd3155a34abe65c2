import { useEffect, useState } from 'react'
import { useAuthProvider } from '@/accounts/session/AuthContext'
import { useRenewEnvironment } from '@/core/graphql/GraphQLEnvironmentProvider'
import { QueryKeys } from '@/core/navigation/routes/QueryKeys'
import { useRouter } from '@/core/navigation/useRouter'
import { storedSession } from '@/core/session/storedSession'
import { useSessionState } from '@/core/session/useSessionState'
import { readWebSession } from '@/core/session/webSession'
import { firstQueryValue, parseQuery } from '@/core/url/query'
import { DiscordIntegration } from './DiscordIntegration'
import { OAuthConfirmAccount } from './OAuthConfirmAccount'
import { OAuthSignInView } from './OAuthSignInView'

const { codePath } = QueryKeys.external.integrations.discord

/** Discord sends people back to this page with a code that identifies them. Here they link their accounts. */
export function DiscordOAuthPage() {
  const { search } = useRouter().location
  const code = firstQueryValue(parseQuery(search)[codePath])
  const auth = useAuthProvider()
  const renewEnvironment = useRenewEnvironment()
  const [isSignedIn, setIsSignedIn] = useState(() => Boolean(readWebSession('sessionToken')))
  const [userId, setUserId] = useSessionState<string | undefined>(undefined)

  useEffect(() => {
    let isLatest = true
    const check = (isSignedIn: boolean) => {
      if (isLatest) setIsSignedIn(isSignedIn)
    }
    auth.isPresumablyLoggedInAsync().then(check, () => check(false))
    return () => {
      isLatest = false
    }
  }, [auth])

  // Everything starts again when another tab has signed somebody in or out.
  useEffect(() => storedSession.listenToOtherTabs(renewEnvironment), [renewEnvironment])

  if (!isSignedIn) return <OAuthSignInView />
  if (!code) return null
  if (!userId) return <OAuthConfirmAccount confirm={setUserId} deny={auth.logoutGracefully} />
  return <DiscordIntegration code={String(code)} userId={userId} />
}
