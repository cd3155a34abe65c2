import '@/ui/text/base.css'
import { Suspense } from 'react'
import { createRoot } from 'react-dom/client'
import '@/core/i18n/i18n'
import '@/core/storage/CoachmarkStore'
import { runBootTask } from './boot/runBootTask'
import { RouteRoots } from './RouteRoots'

export function renderApp(element: HTMLElement): void {
  runBootTask()
  createRoot(element).render(
    <Suspense fallback={null}>
      <RouteRoots />
    </Suspense>,
  )
}
