import { type ComponentProps, Suspense, useContext } from 'react'
import { isEmbedded } from '@/core/host/hostBridge'
import { UIDelayedSpinner } from '../errors/UIDelayedSpinner'
import { UIErrorBoundary } from '../errors/UIErrorBoundary'
import { PageRetryContext } from './PageRetryContext'
import { UIPane } from './UIPane'
import styles from './UITabPane.module.css'

type Props = Pick<ComponentProps<typeof UIPane>, 'title' | 'renderHeaderTitle' | 'scrollable' | 'children'>

/**
 * The page of a tab. Its title stays, whatever its content waits for or fails over. Inside a game, the bar above it
 * keeps clear of the phone's status bar already.
 */
export function UITabPane({ scrollable = true, children, ...header }: Props) {
  const prepareRetry = useContext(PageRetryContext)
  const retry = (clearError: () => void) => {
    prepareRetry()
    clearError()
  }
  return (
    <main className={styles.page}>
      <UIPane {...header} scrollable={scrollable} respectSafeArea={!isEmbedded}>
        <div className={scrollable ? styles.column : styles.whole}>
          <UIErrorBoundary onRetry={retry}>
            <Suspense fallback={<UIDelayedSpinner />}>{children}</Suspense>
          </UIErrorBoundary>
        </div>
      </UIPane>
    </main>
  )
}
