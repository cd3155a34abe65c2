import { TextZoom } from '@capacitor/text-zoom'
import { DEFAULT_LANGUAGE, IS_DEBUG_BUILD } from '@/core/config/build'
import { isEmbedded } from '@/core/host/hostBridge'
import { getLanguage } from '@/core/i18n/getLanguage'
import { simulateIonBackEvent } from '@/core/navigation/back/simulateIonBackEvent'
import { isPlainWeb, isStandalone } from '@/core/platform/platform'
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

/** Layouts bear text that is a fifth larger or smaller than drawn, not more. */
async function clampNativeTextZoom(): Promise<void> {
  try {
    const { value: preferred } = await TextZoom.getPreferred()
    const value = Math.min(Math.max(TEXT_ZOOM_MIN, preferred), TEXT_ZOOM_MAX)
    if (value !== preferred) await TextZoom.set({ value })
  } catch {
    console.error('Unable to adjust font size')
  }
}

/** A cold start is no return from the background. */
const clearAppBackgrounded = () => AppUpdateStore.set('lastBackgroundedAtMs', null)

/** Two fingers enlarge a web page, but neither an app nor a part of a game. */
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
  // Dates are written in English by themselves, and not all that comes first shows one.
  if (language === DEFAULT_LANGUAGE) return
  const { applyDateLocale } = await import('@/core/i18n/applyDateLocale')
  await applyDateLocale(language)
}

/** What is prepared beside the first drawing. Nothing waits for it, and no failure of it stops the app. */
export function runBootTask(): void {
  if (isStandalone) {
    void clampNativeTextZoom()
    clearAppBackgrounded()
  }
  if (!isPlainWeb) forbidZoom()
  buildClientInfo().then(installClientInfoHeader).catch(console.error)
  applyAndroid10LayoutClass()
  if (IS_DEBUG_BUILD) window.quillmarDebug = { simulateIonBackEvent }
  // Dates then stay in English.
  detectLanguageAndLocale().catch(() => {})
}
