import { graphql } from 'react-relay'
import type { CommunityAmbassadorMapQR_Query } from '@/__generated__/CommunityAmbassadorMapQR_Query.graphql'
import { AppPermissionProvider } from '@/core/device/AppPermissionProvider'
import { QueryView } from '@/core/graphql/QueryView'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import { CommunityAmbassadorMap } from './CommunityAmbassadorMap'
import { PublicMap } from './frame/PublicMap'
import { usePublicMapFallbacks } from './usePublicMapFallbacks'

/** Where ambassadors and leaders hold meetups, and which parks are popular. The map loads along with its content. */
export default function CommunityAmbassadorMapQR() {
  const fallbacks = usePublicMapFallbacks()
  return (
    <UIErrorBoundary>
      <AppPermissionProvider>
        <PublicMap>
          {(viewport) => (
            <QueryView<CommunityAmbassadorMapQR_Query>
              {...fallbacks}
              query={graphql`
                query CommunityAmbassadorMapQR_Query {
                  clientSetting {
                    ...CommunityAmbassadorMap_clientSettings
                  }
                }
              `}
              variables={{}}
            >
              {({ clientSetting }) => (
                <CommunityAmbassadorMap clientSettings={clientSetting} viewport={viewport} />
              )}
            </QueryView>
          )}
        </PublicMap>
      </AppPermissionProvider>
    </UIErrorBoundary>
  )
}
