import '@/ui/text/base.css'
import { Suspense } from 'react'
import { createRoot } from 'react-dom/client'
import { takeTokensFromAddress } from '@/accounts/session/takeTokensFromAddress'
import { isEmbeddedInGrimh } from '@/core/host/hostBridge'
import { setUpTranslations } from '@/core/i18n/setUpTranslations'
import { loadWithRetry } from '@/core/loading/loadWithRetry'
import '@/accounts/hints/CoachmarkStore'
import { OnboardingStore } from '@/core/storage/OnboardingStore'
import { ignoreSecondTaps } from '@/ui/gestures/ignoreSecondTaps'
import { runBootTask } from './boot/runBootTask'
import { loadFirstRoot, RouteRoots } from './RouteRoots'

/** Inside Grimhollow, everything has the game's colours, even for people who are not let in. */
async function applyHostTheme(): Promise<void> {
  if (!isEmbeddedInGrimh) return
  document.body.classList.add('theme-grimh')
  await loadWithRetry(() => import('@/ui/themes/grimh.css'))
}

/**
 * Loads what the first screen needs before React renders, since each wait inside React would take 300 ms or more. After
 * that, every screen can read what the user has agreed to. Rejects if there is nothing to draw.
 */
export async function renderApp(element: HTMLElement): Promise<void> {
  const tokensTaken = takeTokensFromAddress()
  const datesReady = runBootTask()
  ignoreSecondTaps()
  const essentials = Promise.all([setUpTranslations(), loadFirstRoot()])
  const others = [tokensTaken, OnboardingStore.loaded, applyHostTheme(), datesReady]
  await Promise.allSettled([essentials, ...others])
  await essentials
  // Otherwise the font would load only with the first text, after the backend's first answer.
  document.fonts.load('1em Figtree').catch(() => {})
  createRoot(element).render(
    <Suspense fallback={null}>
      <RouteRoots />
    </Suspense>,
  )
}
