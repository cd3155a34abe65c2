import { memo, useCallback, useEffect } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { clearResponseCache } from '@/core/graphql/createGraphQLEnvironment'
import { RouteMatchedPage } from '@/core/navigation/page/RouteMatchedPage'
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
 * A page with what all of them have around them: the way back to the game, a second chance after a failure, and a place
 * for the tab bar. It is drawn once, and then changes only by its own doing.
 */
export const TabPage = memo(({ tab: { name, paths, Page, Content }, isSuperAdmin }: Props) => {
  const environment = useRelayEnvironment()
  useEffect(() => void Content.loadAhead().catch(() => {}), [Content])

  // They may hold the very answer that the page could not draw.
  const forgetAnswers = useCallback(() => clearResponseCache(environment), [environment])
  const retry = (clearError: () => void) => {
    forgetAnswers()
    clearError()
  }
  return (
    <RouteMatchedPage paths={paths} pageClassname={`quillmar-${name}-page`}>
      <ReturnToGameBanner>
        <PageRetryContext value={forgetAnswers}>
          <UIErrorBoundary onRetry={retry} className={styles.failure}>
            <Page isSuperAdmin={isSuperAdmin} />
          </UIErrorBoundary>
        </PageRetryContext>
      </ReturnToGameBanner>
      <PageExitButton />
    </RouteMatchedPage>
  )
})
