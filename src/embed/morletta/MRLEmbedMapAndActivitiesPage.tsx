import { useRelayEnvironment } from 'react-relay'
import ActivitiesOfHostGame from '@/activity/page/ActivitiesOfHostGame'
import { ActivitiesPane } from '@/activity/page/ActivitiesPane'
import { clearResponseCache } from '@/core/graphql/createGraphQLEnvironment'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import { MapAndActivitiesPageMainContentMRL } from './MapAndActivitiesPageMainContentMRL'

/** The game's own map and list. */
export function MRLEmbedMapAndActivitiesPage() {
  const environment = useRelayEnvironment()
  const retry = (clearError: () => void) => {
    // It may hold the very response that the page could not render.
    clearResponseCache(environment)
    clearError()
  }
  return (
    <UIErrorBoundary onRetry={retry}>
      <ActivitiesPane>
        <ActivitiesOfHostGame>
          {(channel) => <MapAndActivitiesPageMainContentMRL realityChannel={channel} />}
        </ActivitiesOfHostGame>
      </ActivitiesPane>
    </UIErrorBoundary>
  )
}
