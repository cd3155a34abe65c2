import { memo, useCallback, useEffect } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { clearResponseCache } from '@/core/graphql/createGraphQLEnvironment'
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
  const environment = useRelayEnvironment()
  useEffect(() => void Content.loadAhead().catch(() => {}), [Content])

  // The response cache may hold the very response that the page could not render.
  const forgetAnswers = useCallback(() => clearResponseCache(environment), [environment])
  const retry = (clearError: () => void) => {
    forgetAnswers()
    clearError()
  }
  return (
    <>
      <ReturnToGameBanner>
        <PageRetryContext value={forgetAnswers}>
          <UIErrorBoundary onRetry={retry} className={styles.failure}>
            <Page isSuperAdmin={isSuperAdmin} />
          </UIErrorBoundary>
        </PageRetryContext>
      </ReturnToGameBanner>
      <PageExitButton />
    </>
  )
})
