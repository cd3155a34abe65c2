import { useEffect, useEffectEvent } from 'react'
import { isStandalone } from '@/core/platform/platform'
import { logError } from '@/core/reporting/logError'
import { AppsFlyer, type DeepLinkResult } from './AppsFlyer'
import { ATTRIBUTION_SDK_OPTIONS } from './attributionOptions'

interface Props {
  /** Gets the game in which the person has followed a link to the app; the empty text for other links. */
  onDeepLink: (gameCode: string) => void
}

/** The link's own words are query text in base64; its `g` is the game. */
const readGame = (words: string): string => new URLSearchParams(atob(words)).get('g')?.trim() ?? ''

/** Hears of the links that open the phone app. */
export function DeepLinkHandler({ onDeepLink }: Props) {
  const handleLink = useEffectEvent(({ status, deepLink, error }: DeepLinkResult) => {
    if (status === 'ERROR') logError('AppsFlyerAddListener', 'handleLink', 'DeepLinkHandler', error)
    const words = status === 'FOUND' && deepLink?.deep_link_sub1
    if (!words) return
    try {
      onDeepLink(readGame(words))
    } catch {
      // No link of ours.
    }
  })

  useEffect(() => {
    if (!isStandalone) return
    const listening = AppsFlyer.addListener('udl_callback', (result) => handleLink(result))
    const report = (error: unknown) => logError('initSDK', 'DeepLinkHandler', 'DeepLinkHandler', error)
    listening.then(() => AppsFlyer.initSDK(ATTRIBUTION_SDK_OPTIONS)).catch(report)
    return () => {
      listening.then((handle) => handle.remove()).catch(() => {})
    }
  }, [])
  return null
}
