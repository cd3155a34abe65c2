import { type ReactNode, Suspense, useEffect } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { clearResponseCache } from '@/core/graphql/createGraphQLEnvironment'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import { ReturnToGameBanner } from '@/ui/pages/ReturnToGameBanner'
import styles from './TabPage.module.css'

interface Props {
  /** What the page shows in the end. Its code comes beside the page's data, not after it. */
  content: { loadAhead(): Promise<unknown> }
  children: ReactNode
}

/** What all tab pages have around them: the way back to the game, and a second chance for a page that fails. */
export function TabPage({ content, children }: Props) {
  const environment = useRelayEnvironment()
  useEffect(() => void content.loadAhead().catch(() => {}), [content])

  const retry = (drawAnew: () => void) => {
    // It may hold the very answer that the page could not draw.
    clearResponseCache(environment)
    drawAnew()
  }
  return (
    <ReturnToGameBanner>
      <UIErrorBoundary onRetry={retry} className={styles.failure}>
        <Suspense fallback={<UIDelayedSpinner />}>{children}</Suspense>
      </UIErrorBoundary>
    </ReturnToGameBanner>
  )
}
