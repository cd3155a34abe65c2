import { lazy, Suspense } from 'react'
import { createRoot } from 'react-dom/client'

const MainAppRoot = lazy(() => import('./MainAppRoot'))

export const renderApp = (element: HTMLElement): void => {
  createRoot(element).render(
    <Suspense fallback={null}>
      <MainAppRoot />
    </Suspense>,
  )
}
