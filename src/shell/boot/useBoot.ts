import { StatusBar, Style } from '@capacitor/status-bar'
import { useEffect, useEffectEvent, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useAuthProvider } from '@/accounts/session/AuthContext'
import { identifyPerson } from '@/accounts/session/sessionEnds'
import {
  type AuthenticatedViewMode,
  determineAccountSetupSteps,
  determineAuthenticatedViewMode,
  NO_STEPS,
  type SetupStepsNeeded,
} from '@/accounts/setup/accountSetup'
import { latestSignIn } from '@/accounts/sign-in/latestSignIn'
import { IS_DEBUG_BUILD } from '@/core/config/build'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { hasEnded } from '@/core/graphql/createGraphQLEnvironment'
import { useRenewEnvironment } from '@/core/graphql/GraphQLEnvironmentProvider'
import { getFailureKind } from '@/core/graphql/getFailureKind'
import { isEmbeddedInGrimh, isEmbeddedInMrl } from '@/core/host/hostBridge'
import { onNetworkRecovery } from '@/core/http/networkRecoveries'
import { useNavigate } from '@/core/navigation/useNavigate'
import { isIOS, isPlainWeb, isStandalone } from '@/core/platform/platform'
import { PendingRouteStore } from '@/core/storage/PendingRouteStore'
import { delay } from '@/core/time/timeout'
import { useOpenFromOutside } from '@/ui/links/OpenFromOutsideContext'
import { prepareSignedInApp } from '../app/LazySignedInApp'
import { initializeAutoUpdater } from '../updates/initializeAutoUpdater'
import { APP_TIMINGS } from './APP_TIMINGS'
import { checkSession } from './checkSession'
import { isWebAccessUnlocked } from './isWebAccessUnlocked'
import { letInSession } from './letInSession'
import { revealStandaloneUI } from './revealStandaloneUI'

/** On the phone, the splash screen is hidden after this time at the latest. */
const STANDALONE_REVEAL_MS = 5000

/** How long the last screen of the set-up stays. */
const FINISH_SETUP_DELAY_MS = 500

interface Boot {
  isInitializing: boolean
  isTakingAWhile: boolean
  /** Whether the app is disabled for this person, until the page is reloaded. */
  isMasterKillSwitchActive: boolean
  authenticatedViewMode?: AuthenticatedViewMode
  setupStepsNeeded: SetupStepsNeeded
  /** Whether the person is signed in, and will get in as soon as the backend can be reached. */
  isAwaitingNetwork: boolean
  /** Whether the person was in the app a moment ago. The landing page then replaces that, not an empty page. */
  hasLeft: boolean
  /** The backend has ended their session. */
  isSignedOut: boolean
}

const LOGGED_OUT: Boot = {
  isInitializing: false,
  isTakingAWhile: false,
  isMasterKillSwitchActive: false,
  setupStepsNeeded: NO_STEPS,
  isAwaitingNetwork: false,
  hasLeft: false,
  isSignedOut: false,
}

/**
 * Finds out who is here and what they should see, at the start and after each sign-in. Each session has a GraphQL
 * environment of its own. Once that has been renewed, `checkSession` rejects for the old one, so a late answer never
 * lets in the wrong person.
 */
export function useBoot() {
  const environment = useRelayEnvironment()
  const renewEnvironment = useRenewEnvironment()
  const openFromOutside = useOpenFromOutside()
  const navigate = useNavigate()
  const { isLoggedIn, setIsLoggedIn, refreshSession, isPresumablyLoggedInAsync } = useAuthProvider()
  const [boot, setBoot] = useState<Boot>({ ...LOGGED_OUT, isInitializing: true })
  const change = (changes: Partial<Boot>) => setBoot((boot) => ({ ...boot, ...changes }))

  const [wasLoggedIn, setWasLoggedIn] = useState(isLoggedIn)
  if (isLoggedIn !== wasLoggedIn) {
    setWasLoggedIn(isLoggedIn)
    // People who have left the set-up by themselves no longer have a view.
    const isSignedOut = boot.authenticatedViewMode !== undefined
    if (!isLoggedIn) setBoot({ ...LOGGED_OUT, hasLeft: true, isSignedOut })
  }

  const fetchMe = async (session = environment) => {
    const { me } = await checkSession(session)
    if (!me) throw new Error('Nobody is signed in')
    return me
  }

  const enterApp = (me: Awaited<ReturnType<typeof fetchMe>>) => {
    // The address is still that of the page on which somebody else's session has ended.
    if (identifyPerson(me.id) && boot.hasLeft) navigate('/', { replace: true })
    const linkType = PendingRouteStore.getRoute() ? 'fast' : undefined
    const onboardingType = isEmbeddedInMrl || isEmbeddedInGrimh ? 'skip-all' : linkType
    const setupStepsNeeded = determineAccountSetupSteps(me, onboardingType)
    // The web site only lets administrators and developers in.
    const isLetIn = !isPlainWeb || me.isSuperAdmin || IS_DEBUG_BUILD || isWebAccessUnlocked()
    setIsLoggedIn(isLetIn)
    letInSession.remember(isLetIn)
    setBoot({
      ...LOGGED_OUT,
      isMasterKillSwitchActive: me.featureFlags.includes(FeatureFlag.MASTER_KILL_SWITCH_ACTIVE),
      authenticatedViewMode: determineAuthenticatedViewMode(me, setupStepsNeeded),
      setupStepsNeeded,
    })
  }

  const checkAndEnter = async (session = environment) => {
    const me = await fetchMe(session).catch((failure) => {
      if (!hasEnded(session)) throw failure
    })
    // Only a sign-in passes its session. Without one, this is about the person who was here before, for whom the app must
    // neither open nor restart while somebody else is signing in.
    if (session === environment) await latestSignIn.end
    // Somebody has signed in since, perhaps the same person again, and waits for an answer of their own.
    if (!me || hasEnded(session)) return
    if (isStandalone) await initializeAutoUpdater()
    enterApp(me)
  }

  /** Whatever has failed, the person can sign in, and then gets what their link has asked for. */
  const showLandingPage = async (failure: unknown) => {
    const isOutOfReach = getFailureKind(failure) === 'outOfReach'
    const isAwaitingNetwork = isOutOfReach && (await isPresumablyLoggedInAsync().catch(() => false))
    change({ isInitializing: false, isTakingAWhile: false, isAwaitingNetwork })
  }

  const start = useEffectEvent(async () => {
    const slowness = setTimeout(() => change({ isTakingAWhile: true }), APP_TIMINGS.takingAWhileMS)
    const reveal = isStandalone ? setTimeout(revealStandaloneUI, STANDALONE_REVEAL_MS) : undefined
    if (isIOS) StatusBar.setStyle({ style: Style.Light }).catch(console.error)
    if (isStandalone) await refreshSession()
    // Not before `refreshSession`: the backend may refuse a session while it is being renewed.
    prepareSignedInApp(environment).catch(() => {})
    await checkAndEnter().catch(showLandingPage)
    clearTimeout(slowness)
    clearTimeout(reveal)
    revealStandaloneUI()
  })
  useEffect(() => void start(), [])

  const startAgain = useEffectEvent(() => checkAndEnter().catch(showLandingPage))
  useEffect(() => {
    if (boot.isAwaitingNetwork) return onNetworkRecovery(startAgain)
  }, [boot.isAwaitingNetwork])

  const isAppOpen = isLoggedIn && boot.authenticatedViewMode === 'app'

  return {
    ...boot,
    /** This and the next function reject when the session can't be checked or is not valid, and then let nobody in. */
    async finishAuthAndProceedToAppAfterLogin() {
      // People who were already signed in have only accepted new terms.
      if (isLoggedIn) return checkAndEnter()
      try {
        await checkAndEnter(renewEnvironment())
      } catch (failure) {
        await showLandingPage(failure)
        throw failure
      }
    },
    proceedToNextSequenceInApp: async () => enterApp(await fetchMe()),
    /** Leaves the set-up for the logged-out screen. The session stays, and so does what a link has asked for. */
    closeAndReset() {
      setIsLoggedIn(false)
      change({ authenticatedViewMode: undefined })
    },
    finishSetupFlow: async () => {
      await delay(FINISH_SETUP_DELAY_MS)
      change({ authenticatedViewMode: 'app' })
    },
    /** Opens an address of the app that a link has asked for. It waits for a sign-in and the set-up. */
    openLink(route: string) {
      if (isAppOpen) openFromOutside(route)
      else PendingRouteStore.setRoute(route)
    },
    /** Can only disable the app. If the backend can't be reached, nothing changes. */
    async longPollChangesInMasterKillSwitch() {
      const { me } = await checkSession(environment).catch(() => ({ me: null }))
      if (me?.featureFlags.includes(FeatureFlag.MASTER_KILL_SWITCH_ACTIVE)) {
        change({ isMasterKillSwitchActive: true })
      }
    },
  }
}
