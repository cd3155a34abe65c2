import { memo, useContext, useEffect } from 'react'
import { PageExitButton } from '@/ui/buttons/PageExitButton'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import { PageRetryContext } from '@/ui/pages/PageRetryContext'
import { ReturnToGameBanner } from '@/ui/pages/ReturnToGameBanner'
import type { Tab } from './TABS'
import styles from './TabPage.module.css'

interface Props {
  tab: Tab
  isSuperAdmin: boolean
}

/**
 * A page in the frame that all tabs have: the way back to the game, a retry after an error, and a place for the tab
 * bar. It is memoized, so it re-renders only when something inside it changes.
 */
export const TabPage = memo(({ tab: { Page, Content }, isSuperAdmin }: Props) => {
  const prepareRetry = useContext(PageRetryContext)
  useEffect(() => void Content.preload().catch(() => {}), [Content])

  const retry = (clearError: () => void) => {
    prepareRetry()
    clearError()
  }
  return (
    <>
      <ReturnToGameBanner>
        <UIErrorBoundary onRetry={retry} className={styles.failure}>
          <Page isSuperAdmin={isSuperAdmin} />
        </UIErrorBoundary>
      </ReturnToGameBanner>
      <PageExitButton />
    </>
  )
})
