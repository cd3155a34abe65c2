import { App } from '@capacitor/app'
import type { PluginListenerHandle } from '@capacitor/core'
import { useEffect, useEffectEvent, useRef } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { EntryPoint } from '@/core/analytics/EntryPoint'
import { entryPointTracker } from '@/core/analytics/entryPointTracker'
import { getFailureKind } from '@/core/graphql/getFailureKind'
import { isCancelled } from '@/core/http/isCancelled'
import { onNetworkRecovery } from '@/core/http/networkRecoveries'
import { useTranslation } from '@/core/i18n/useTranslation'
import { parseShortLink } from '@/core/navigation/deep-links/parseShortLink'
import { isAndroid } from '@/core/platform/platform'
import { logError } from '@/core/reporting/logError'
import { useIsLoggedIn } from '@/core/session/IsLoggedInContext'
import { useToast } from '@/ui/toasts/ToastContext'
import { AppsFlyer, type DeepLinkResult } from './AppsFlyer'
import { ATTRIBUTION_SDK_OPTIONS } from './attributionOptions'
import { decodeDeepLinkParams } from './decodeDeepLinkParams'
import { linksInProgress } from './linksInProgress'
import { Nfc } from './Nfc'

interface Props {
  /**
   * Called with the game in which the person followed a link to the app, or with an empty text for other links. Resolves
   * once they have decided to follow it in the present account. For another one, the app starts again at the `route`.
   */
  onDeepLink: (gameCode: string, route?: string) => Promise<void>
  /** Called with the address in the app to which the link leads. */
  openLink: (route: string) => void
}

const report = (action: string, method: string) => (error: unknown) =>
  logError(action, method, 'DeepLinkHandler', error)

/** Opens the links that lead to the phone app. The code that resolves them loads with the first link. */
export default function DeepLinkHandler({ onDeepLink, openLink }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { trackClientAction } = useAnalytics()
  const { showFeedbackToast } = useToast()
  const isLoggedIn = useIsLoggedIn()
  /** A short link that could not be looked up because the session was over. It opens after the next sign-in. */
  const urlAfterSignIn = useRef('')

  // The backend may answer late, so this uses the props of the latest render.
  const open = useEffectEvent((route: string) => {
    entryPointTracker.addEntryPoint(EntryPoint.DEEPLINK)
    openLink(route)
  })

  const handleLink = useEffectEvent(async ({ status, deepLink, error }: DeepLinkResult) => {
    if (status === 'ERROR') report('AppsFlyerAddListener', 'handleLink')(error)
    const params = status === 'FOUND' && decodeDeepLinkParams(deepLink?.deep_link_sub1)
    if (!params) return
    const link = JSON.stringify(params)
    linksInProgress.add(link)
    try {
      const { mapDeepLinkToRoute } = await import('./mapDeepLinkToRoute')
      const route = mapDeepLinkToRoute(params) ?? ''
      const game = params.GAME ?? ''
      // A player's photo must not be posted in the name of their sibling, who is signed in here.
      if (params.CREATE_POST) await onDeepLink(game, route)
      else void onDeepLink(game)
      if (route) open(route)
    } finally {
      linksInProgress.delete(link)
    }
  })

  const handleShortLinkUrl = useEffectEvent(async ({ url }: { url: string }, isWaiting = false) => {
    const link = parseShortLink(url)
    if (!link) return
    linksInProgress.add(url)
    try {
      const { resolveShortLink } = await import('@/core/navigation/deep-links/resolveShortLink')
      const { eventId, route } = await resolveShortLink(environment, link, url)
      trackClientAction('EventShortLinkDeepLinkHandled', {
        linkId: link.id,
        eventId,
        shortLinkType: link.type,
      })
      open(route)
    } catch (error) {
      if (!navigator.onLine) {
        if (!isWaiting) showFeedbackToast(t('LINK_OPENS_ONLINE'), 'none', true)
        const stopWaiting = onNetworkRecovery(() => {
          stopWaiting()
          void handleShortLinkUrl({ url }, true)
        })
        return
      }
      if (isCancelled(error) || getFailureKind(error) === 'sessionOver') {
        urlAfterSignIn.current = url
        return
      }
      report(link.errorSource, 'handleShortlink')(error)
      const isOutOfReach = getFailureKind(error) === 'outOfReach'
      showFeedbackToast(
        t(isOutOfReach ? 'SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN' : 'MEETUP_DOES_NOT_EXIST'),
        'none',
        true,
      )
    } finally {
      linksInProgress.delete(url)
    }
  })

  useEffect(() => {
    const url = urlAfterSignIn.current
    if (!isLoggedIn || !url) return
    urlAfterSignIn.current = ''
    void handleShortLinkUrl({ url })
  }, [isLoggedIn])

  useEffect(() => {
    const subscriptions: Promise<PluginListenerHandle>[] = []
    const subscribe = (subscription: Promise<PluginListenerHandle>, method: string) => {
      subscriptions.push(subscription)
      subscription.catch(report('addListener', method))
    }
    subscribe(
      App.addListener('appUrlOpen', (link) => handleShortLinkUrl(link)),
      'initializeShortlinkRedirectListener',
    )
    if (isAndroid) {
      subscribe(
        Nfc.addListener('onNfcNdefDiscovered', (tag) => handleShortLinkUrl(tag)),
        'initializeNfcReadListener',
      )
    }
    const attribution = AppsFlyer.addListener('udl_callback', (result) => handleLink(result))
    subscriptions.push(attribution)
    attribution
      .then(() => AppsFlyer.initSDK(ATTRIBUTION_SDK_OPTIONS))
      .catch(report('initSDK', 'DeepLinkHandler'))
    return () => {
      for (const subscription of subscriptions) subscription.then((handle) => handle.remove()).catch(() => {})
    }
  }, [])
  return null
}
