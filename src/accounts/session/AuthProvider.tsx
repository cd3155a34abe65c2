import { type PropsWithChildren, useCallback, useEffect, useMemo, useRef, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { endEnvironment } from '@/core/graphql/createGraphQLEnvironment'
import { useRenewEnvironment } from '@/core/graphql/GraphQLEnvironmentProvider'
import { loadWithRetry } from '@/core/loading/loadWithRetry'
import { QueryKeys } from '@/core/navigation/routes/QueryKeys'
import { useNavigate } from '@/core/navigation/useNavigate'
import { IsLoggedInContext } from '@/core/session/IsLoggedInContext'
import { storedSession } from '@/core/session/storedSession'
import { withoutKeys } from '@/core/url/withoutKeys'
import { HasNoticeContext, useHasNotice } from '../moderation/AccountViolationsContext'
import { useAccountSwitch } from '../shared-login/useAccountSwitch'
import { type Auth, AuthContext } from './AuthContext'
import { readTokens, withoutTokens } from './addressTokens'
import { getAuthParams } from './getAuthParams'
import { performEmbedLogin, refreshSession } from './renewSession'
import { restartApp } from './restartApp'
import { endSession } from './sessionEnds'
import { useSessionGuards } from './useSessionGuards'

/** The functions that need neither React state nor the Relay environment. */
const SERVICES = {
  saveTokens: storedSession.save,
  isPresumablyLoggedInAsync: async () => (await storedSession.read()).sessionToken !== '',
  refreshSession,
  performEmbedLogin,
  getAuthParams,
}

const getQuery = (url: string): string => /\?[^#]*/.exec(url)?.[0] ?? ''

/** Knows whether somebody is signed in, and ends their session. The tokens are in `storedSession`. */
export function AuthProvider({ children }: PropsWithChildren) {
  const environment = useRelayEnvironment()
  const renewEnvironment = useRenewEnvironment()
  const navigate = useNavigate()
  const [isLoggedIn, setIsLoggedIn] = useState(false)
  const [authErrorCode, setAuthErrorCode] = useState('')

  /** The running logout, so that there is only one: its own request may be refused, which would start another. */
  const runningLogout = useRef<Promise<void>>(undefined)
  const endOnce = useCallback(
    (end: 'logout' | 'refusal', proceed: () => void | Promise<void>) => {
      runningLogout.current ??= endSession(environment, end)
        .then(proceed)
        .finally(() => {
          runningLogout.current = undefined
        })
      return runningLogout.current
    },
    [environment],
  )
  const logoutGracefully = useCallback(
    () =>
      endOnce('refusal', () => {
        renewEnvironment()
        setIsLoggedIn(false)
      }),
    [endOnce, renewEnvironment],
  )
  // `isLoggedIn` stays true until the page reloads, or the logged-out screen would show twice.
  const logout = useCallback<Auth['logout']>((end = 'logout') => endOnce(end, restartApp), [endOnce])

  useEffect(() => {
    if (!isLoggedIn) return
    return storedSession.listenToOtherTabs(() => {
      // This page stays until the next one has loaded, and the stored session may be somebody else's by now.
      endEnvironment(environment)
      void restartApp()
    })
  }, [isLoggedIn, environment])

  // False during a logout, whose own request may be refused. No notice about that should show then.
  const isStaying = () => isLoggedIn && !runningLogout.current
  const guards = useSessionGuards(isStaying, logoutGracefully)
  const { handleDeepLinkFromGame, offerSession, isOffering, accountSwitch } = useAccountSwitch()
  const hasNotice = useHasNotice() || isOffering

  const auth = useMemo<Auth>(() => {
    const replaceQuery = (search: string) =>
      navigate({ search, hash: window.location.hash }, { replace: true })
    return {
      ...SERVICES,
      ...guards,
      isLoggedIn,
      setIsLoggedIn,
      authErrorCode,
      setAuthErrorCode,
      logout,
      logoutGracefully,
      handleDeepLinkFromGame,

      async extractTokensFromLaunchUrl(url) {
        const tokens = readTokens(getQuery(url))
        if (!tokens) return
        const { adoptSession } = await loadWithRetry(() => import('./adoptSession'))
        offerSession(await adoptSession(tokens))
        replaceQuery(withoutTokens(window.location.search))
      },

      extractAuthErrorCodeIfNeeded(url) {
        const errorCode = new URLSearchParams(getQuery(url)).get(QueryKeys.root.errorCode)
        if (errorCode !== 'unauthorized') return
        replaceQuery(withoutKeys(window.location.search, QueryKeys.root.errorCode))
        setAuthErrorCode(errorCode)
      },
    }
  }, [
    isLoggedIn,
    authErrorCode,
    logout,
    logoutGracefully,
    handleDeepLinkFromGame,
    offerSession,
    guards,
    navigate,
  ])

  return (
    <AuthContext value={auth}>
      <IsLoggedInContext value={isLoggedIn}>
        <HasNoticeContext value={hasNotice}>{children}</HasNoticeContext>
        {accountSwitch}
      </IsLoggedInContext>
    </AuthContext>
  )
}
