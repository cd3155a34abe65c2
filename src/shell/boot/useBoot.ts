import { StatusBar, Style } from '@capacitor/status-bar'
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useAuthProvider } from '@/accounts/session/AuthContext'
import { identifyPerson } from '@/accounts/session/sessionEnds'
import {
  type AuthenticatedViewMode,
  determineAccountSetupSteps,
  determineAuthenticatedViewMode,
  NO_STEPS,
  type OnboardingType,
  type SetupStepsNeeded,
} from '@/accounts/setup/accountSetup'
import { latestSignIn } from '@/accounts/sign-in/latestSignIn'
import { IS_DEBUG_BUILD } from '@/core/config/build'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { clearResponseCache } from '@/core/graphql/createGraphQLEnvironment'
import { useRenewEnvironment } from '@/core/graphql/GraphQLEnvironmentProvider'
import { getFailureKind } from '@/core/graphql/getFailureKind'
import { isEmbeddedInGrimh, isEmbeddedInMrl } from '@/core/host/hostBridge'
import { isCancelled } from '@/core/http/isCancelled'
import { onNetworkRecovery } from '@/core/http/networkRecoveries'
import { useTranslation } from '@/core/i18n/useTranslation'
import { isIOS, isPlainWeb, isStandalone } from '@/core/platform/platform'
import { PendingRouteStore } from '@/core/storage/PendingRouteStore'
import { delay } from '@/core/time/timeout'
import { useOpenFromOutside } from '@/ui/links/OpenFromOutsideContext'
import { useToast } from '@/ui/toasts/ToastContext'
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
  onboardingType: OnboardingType
  authenticatedViewMode?: AuthenticatedViewMode
  setupStepsNeeded: SetupStepsNeeded
  /** Whether the person was in the app a moment ago. The landing page then replaces that, not an empty page. */
  hasLeft: boolean
  /** The backend has ended their session. */
  isSignedOut: boolean
}

const LOGGED_OUT: Boot = {
  isInitializing: false,
  isTakingAWhile: false,
  isMasterKillSwitchActive: false,
  onboardingType: undefined,
  authenticatedViewMode: undefined,
  setupStepsNeeded: NO_STEPS,
  hasLeft: false,
  isSignedOut: false,
}

const START: Boot = {
  ...LOGGED_OUT,
  isInitializing: true,
  onboardingType: isEmbeddedInMrl || isEmbeddedInGrimh ? 'skip-all' : undefined,
}

/** Finds out who is here and what they should see, at the start and after each sign-in. */
export function useBoot() {
  const { t } = useTranslation()
  const { showErrorToast } = useToast()
  const environment = useRelayEnvironment()
  const renewEnvironment = useRenewEnvironment()
  const openFromOutside = useOpenFromOutside()
  const { isLoggedIn, setIsLoggedIn, refreshSession, isPresumablyLoggedInAsync } = useAuthProvider()
  const [boot, setBoot] = useState(START)
  const change = (changes: Partial<Boot>) => setBoot((boot) => ({ ...boot, ...changes }))

  /** How many times in a row the backend was out of reach at the start. */
  const [failedStarts, setFailedStarts] = useState(0)
  const [hasSession, setHasSession] = useState(false)
  /** Cancels the checks that the app makes by itself until somebody signs in. */
  const ownChecks = useRef(new AbortController())
  /** Returns the signal for the next one. */
  const endOwnChecks = () => {
    ownChecks.current.abort()
    ownChecks.current = new AbortController()
    return ownChecks.current.signal
  }
  /** Cancels the check after the latest sign-in. */
  const signInCheck = useRef(new AbortController())

  const [wasLoggedIn, setWasLoggedIn] = useState(isLoggedIn)
  if (isLoggedIn !== wasLoggedIn) {
    setWasLoggedIn(isLoggedIn)
    // People who have left the set-up by themselves no longer have a view.
    if (!isLoggedIn) {
      const isSignedOut = boot.authenticatedViewMode !== undefined
      setBoot({ ...LOGGED_OUT, hasLeft: true, isSignedOut })
    }
  }

  const presentEnvironment = useRef(environment)
  useLayoutEffect(() => {
    presentEnvironment.current = environment
  })
  /** Each session has its own environment. Answers for an earlier one say nothing about the person who is here now. */
  const hasSessionEnded = () => environment !== presentEnvironment.current

  const fetchMe = async (signal?: AbortSignal) => {
    const { me } = await checkSession(environment, signal)
    if (!me) throw new Error('Nobody is signed in')
    return me
  }

  const enterApp = (me: Awaited<ReturnType<typeof fetchMe>>) => {
    if (hasSessionEnded()) throw new Error('The person has left in the meantime')
    identifyPerson(me.id)
    const { onboardingType } = boot
    const linkType = PendingRouteStore.getRoute() ? 'fast' : undefined
    const setupStepsNeeded = determineAccountSetupSteps(me, onboardingType ?? linkType)
    const authenticatedViewMode = determineAuthenticatedViewMode(me, setupStepsNeeded)
    // The web site only lets administrators and developers in.
    const isLetIn = !isPlainWeb || me.isSuperAdmin || IS_DEBUG_BUILD || isWebAccessUnlocked()
    setIsLoggedIn(isLetIn)
    setFailedStarts(0)
    endOwnChecks()
    letInSession.remember(isLetIn)
    setBoot({
      ...LOGGED_OUT,
      onboardingType,
      isMasterKillSwitchActive: me.featureFlags.includes(FeatureFlag.MASTER_KILL_SWITCH_ACTIVE),
      authenticatedViewMode,
      setupStepsNeeded,
    })
  }

  const showLandingPage = () => {
    setIsLoggedIn(false)
    change({ isInitializing: false, isTakingAWhile: false, authenticatedViewMode: undefined })
  }

  const closeAndReset = () => {
    // The next sign-in may be somebody else's.
    renewEnvironment()
    showLandingPage()
  }

  const proceedToNextSequenceInApp = async () => enterApp(await fetchMe())

  const proceedWithUpdates = async (signal?: AbortSignal) => {
    const me = await fetchMe(signal)
    if (isStandalone) await initializeAutoUpdater()
    // Somebody else may be signing in. The app must not open behind that for the person who was here before.
    if (signal === ownChecks.current.signal) await latestSignIn.end
    signal?.throwIfAborted()
    enterApp(me)
  }

  const enterOnline = useEffectEvent(async () => {
    try {
      await proceedWithUpdates(endOwnChecks())
    } catch (failure) {
      if (isCancelled(failure)) return
      setFailedStarts((count) => (getFailureKind(failure) === 'outOfReach' ? count + 1 : 0))
    }
  })
  useEffect(() => {
    if (failedStarts) return onNetworkRecovery(enterOnline)
  }, [failedStarts])

  const start = useEffectEvent(async () => {
    const slowness = setTimeout(() => change({ isTakingAWhile: true }), APP_TIMINGS.takingAWhileMS)
    const reveal = isStandalone ? setTimeout(revealStandaloneUI, STANDALONE_REVEAL_MS) : undefined
    try {
      if (isIOS) StatusBar.setStyle({ style: Style.Light }).catch(console.error)
      if (isStandalone) await refreshSession()
      // Not before `refreshSession`: the backend may refuse a session while it is being renewed.
      prepareSignedInApp(environment).catch(() => {})
      await proceedWithUpdates()
    } catch (failure) {
      // Whatever has failed, the person can sign in, and then gets what their link has asked for.
      showLandingPage()
      if (getFailureKind(failure) === 'outOfReach') {
        setFailedStarts(1)
        isPresumablyLoggedInAsync().then(setHasSession, () => {})
        if (!navigator.onLine) showErrorToast(t('OFFLINE'), true)
      }
    }
    clearTimeout(slowness)
    clearTimeout(reveal)
    revealStandaloneUI()
  })
  useEffect(() => void start(), [])

  const isAppOpen = isLoggedIn && boot.authenticatedViewMode === 'app'

  return {
    ...boot,
    failedStarts,
    /** Whether the person is signed in, and will get in as soon as the backend can be reached. */
    isAwaitingNetwork: hasSession && failedStarts > 0,
    /** This and the next function reject when the session is not valid, and then change nothing. */
    async finishAuthAndProceedToAppAfterLogin() {
      // Checks that are still on their way are about an earlier session, perhaps from a sign-in a moment ago.
      endOwnChecks()
      signInCheck.current.abort()
      signInCheck.current = new AbortController()
      const { signal } = signInCheck.current
      // The cache may hold responses for another person, whose session could not be checked at the start.
      clearResponseCache(environment)
      await proceedWithUpdates(signal).catch((failure) => {
        if (!signal.aborted) throw failure
      })
    },
    proceedToNextSequenceInApp,
    /** Leaves the set-up for the logged-out screen. The session stays, and so does what a link has asked for. */
    closeAndReset,
    finishSetupFlow: async () => {
      await delay(FINISH_SETUP_DELAY_MS)
      if (!hasSessionEnded()) change({ authenticatedViewMode: 'app' })
    },
    /** Opens an address of the app that a link has asked for. It waits for a sign-in and the set-up. */
    openLink(route: string) {
      if (isAppOpen) openFromOutside(route)
      else PendingRouteStore.setRoute(route)
    },
    /** Can only disable the app. If the backend can't be reached, nothing changes. */
    async longPollChangesInMasterKillSwitch() {
      const { me } = await checkSession(environment, ownChecks.current.signal).catch(() => ({ me: null }))
      if (!hasSessionEnded() && me?.featureFlags.includes(FeatureFlag.MASTER_KILL_SWITCH_ACTIVE)) {
        change({ isMasterKillSwitchActive: true })
      }
    },
  }
}
