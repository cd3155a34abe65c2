import { TextZoom } from '@capacitor/text-zoom'
import { DEFAULT_LANGUAGE, IS_DEBUG_BUILD } from '@/core/config/build'
import { isEmbedded } from '@/core/host/hostBridge'
import { getLanguage } from '@/core/i18n/getLanguage'
import { simulateIonBackEvent } from '@/core/navigation/back/simulateIonBackEvent'
import { isPlainWeb, isStandalone } from '@/core/platform/platform'
import { afterFirstPaint } from '@/core/reporting/afterFirstPaint'
import { LocaleStore } from '@/core/storage/LocaleStore'
import { GameCode } from '@/core/tables/GameCode'
import { GAMES } from '@/core/tables/games'
import { getEmbeddedGameInfo } from '@/core/tables/getEmbeddedGameInfo'
import { AppUpdateStore } from '../updates/AppUpdateStore'
import styles from './android10.module.css'
import { buildClientInfo, installClientInfoHeader } from './clientInfo'

declare global {
  interface Window {
    quillmarDebug?: object
  }
}

const TEXT_ZOOM_MIN = 0.8
const TEXT_ZOOM_MAX = 1.2

/** Layouts can take text that is up to a fifth larger or smaller than designed. */
async function clampNativeTextZoom(): Promise<void> {
  try {
    const { value: preferred } = await TextZoom.getPreferred()
    const value = Math.min(Math.max(TEXT_ZOOM_MIN, preferred), TEXT_ZOOM_MAX)
    if (value !== preferred) await TextZoom.set({ value })
  } catch {
    console.error('Unable to adjust font size')
  }
}

/** After a cold start, the app has not been in the background, whatever is stored. */
const clearAppBackgrounded = () => AppUpdateStore.set('lastBackgroundedAtMs', null)

/** Somebody may have logged out while there was no network. */
async function resumeRequestsOfFormerPeople(): Promise<void> {
  await afterFirstPaint()
  const { resumeLastRequests } = await import('@/core/graphql/lastRequests')
  resumeLastRequests()
}

/** Zooming with two fingers suits web pages, but not an app or a part of a game. */
function forbidZoom(): void {
  const viewport = document.querySelector<HTMLMetaElement>('meta[name="viewport"]')
  if (viewport) viewport.content += ', user-scalable=no'
}

function applyAndroid10LayoutClass(): void {
  const isAndroid10 = navigator.userAgent.toLowerCase().includes('android 10')
  const isInPortalGame = getEmbeddedGameInfo()?.gameShortName === GAMES[GameCode.LMR]?.gameShortName
  if (isEmbedded && isAndroid10 && isInPortalGame) {
    document.body.classList.add(styles.adjustedForAndroid10PixelXl!)
  }
}

async function detectLanguageAndLocale(): Promise<void> {
  const language = await getLanguage()
  LocaleStore.setDeviceLanguageCode(language)
  // Dates are in English by default, and the first screen may not need the date library at all.
  if (language === DEFAULT_LANGUAGE) return
  const { applyDateLocale } = await import('@/core/i18n/applyDateLocale')
  await applyDateLocale(language)
}

/**
 * Prepares what the first render does not have to wait for. Dates are in the person's language once the promise
 * resolves. A failure here never stops the app.
 */
export function runBootTask(): Promise<void> {
  if (isStandalone) {
    void clampNativeTextZoom()
    clearAppBackgrounded()
    void resumeRequestsOfFormerPeople()
  }
  if (!isPlainWeb) forbidZoom()
  buildClientInfo().then(installClientInfoHeader).catch(console.error)
  applyAndroid10LayoutClass()
  if (IS_DEBUG_BUILD) window.quillmarDebug = { simulateIonBackEvent }
  // After a failure, dates stay in English.
  return detectLanguageAndLocale().catch(() => {})
}
