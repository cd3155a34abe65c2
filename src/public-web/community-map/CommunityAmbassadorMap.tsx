import { useState } from 'react'
import { graphql } from 'react-relay'
import type { CommunityAmbassadorMap_clientSettings$key } from '@/__generated__/CommunityAmbassadorMap_clientSettings.graphql'
import type { CommunityAmbassadorMap_page_Query } from '@/__generated__/CommunityAmbassadorMap_page_Query.graphql'
import { getBoundsAroundPoint } from '@/core/geo/bounds'
import { QueryView } from '@/core/graphql/QueryView'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import type { MapViewport } from '@/map/engine/MapContainer'
import { MapQueryStatus } from '@/map/page/channel/MapQueryStatus'
import { readLastPlace } from '@/map/readLastPlace'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import { CommunityAmbassadorMapMainContent } from './CommunityAmbassadorMapMainContent'
import { START_ZOOM } from './frame/PublicMap'
import { usePublicMapFallbacks } from './usePublicMapFallbacks'

const USUAL_RADIUS_METERS = 1500

interface Props {
  clientSettings: CommunityAmbassadorMap_clientSettings$key | null | undefined
  /** The part of the world that the map shows. Undefined until it has opened. */
  viewport: MapViewport | undefined
}

/**
 * Loads what is on the map: at first for the area around its start, while the map is still opening, and then for
 * whatever it shows each time it stops moving. Until an answer comes, and if none does, the previous objects stay.
 */
export function CommunityAmbassadorMap({ clientSettings, viewport }: Props) {
  const settings = useFragmentData(
    graphql`
      fragment CommunityAmbassadorMap_clientSettings on ClientSetting {
        mapPageClientSettings {
          publicMapDefaultZoomLvl
          activityCenterBoundingBoxRadiusMeters
        }
      }
    `,
    clientSettings,
  )
  const { publicMapDefaultZoomLvl, activityCenterBoundingBoxRadiusMeters } =
    settings?.mapPageClientSettings ?? {}
  const [start] = useState(() => ({
    bounds: getBoundsAroundPoint(
      activityCenterBoundingBoxRadiusMeters ?? USUAL_RADIUS_METERS,
      readLastPlace(),
    ),
    zoomLevel: publicMapDefaultZoomLvl ?? START_ZOOM,
  }))
  const { bounds, zoomLevel } = viewport ?? start
  return (
    <UIErrorBoundary onRetry={(clearError) => clearError()}>
      <QueryView<CommunityAmbassadorMap_page_Query>
        {...usePublicMapFallbacks()}
        query={graphql`
          query CommunityAmbassadorMap_page_Query($input: CommunityAmbassadorMeetupsInLatLngBoundsInput!) {
            ...CommunityAmbassadorMapMainContent_query @arguments(input: $input)
          }
        `}
        variables={{ input: { bounds, zoomLevel } }}
        force
        keepsData="always"
      >
        {(query, isLoading, failure) => (
          <>
            <MapQueryStatus isLoading={isLoading} />
            <CommunityAmbassadorMapMainContent query={query} isUpToDate={!isLoading && !failure} />
          </>
        )}
      </QueryView>
    </UIErrorBoundary>
  )
}
