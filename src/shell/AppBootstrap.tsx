import '@/ui/text/base.css'
import { Suspense } from 'react'
import { createRoot } from 'react-dom/client'
import { textsLoaded } from '@/core/i18n/i18n'
import '@/core/storage/CoachmarkStore'
import { runBootTask } from './boot/runBootTask'
import { MainAppRoot, RouteRoots } from './RouteRoots'

/** Waits for what the first screen needs before React draws: it would make each wait last 300 ms or more. */
export async function renderApp(element: HTMLElement): Promise<void> {
  runBootTask()
  await Promise.allSettled([textsLoaded, MainAppRoot.loadAhead()])
  createRoot(element).render(
    <Suspense fallback={null}>
      <RouteRoots />
    </Suspense>,
  )
}
