import { useEffect, useEffectEvent, useMemo } from 'react'
import { graphql } from 'react-relay'
import type { DefaultRealityChannelQR_Query } from '@/__generated__/DefaultRealityChannelQR_Query.graphql'
import type { DefaultRealityChannelQR_realityChannel$key } from '@/__generated__/DefaultRealityChannelQR_realityChannel.graphql'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { useClientSettings } from '@/core/flags/ClientSettingsContext'
import { QueryView } from '@/core/graphql/QueryView'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useMapFilters } from '../filters/MapFilterContext'
import { useSetMapFiltersTracking } from '../filters/useSetMapFiltersTracking'
import { buildChannelQueryVariables } from './buildChannelQueryVariables'
import { DefaultRealityChannelContent } from './DefaultRealityChannelContent'
import { TellProgress } from './TellProgress'
import { useSettledViewport } from './useSettledViewport'

const NOTHING: readonly never[] = []

interface Props {
  realityChannel: DefaultRealityChannelQR_realityChannel$key
}

/** Asks what a channel has in the part of the world that the map shows. What was there stays until the answer comes. */
export function DefaultRealityChannelQR(props: Props) {
  const channel = useFragmentData(
    graphql`
      fragment DefaultRealityChannelQR_realityChannel on RealityChannel {
        id
        name
        sources {
          name
          dropTypes
        }
        liveEventBoundary {
          lat
          lng
        }
        liveEventBoundaryColor
      }
    `,
    props.realityChannel,
  )
  const { liveEventBoundary, liveEventBoundaryColor } = channel
  const border = useMemo(
    () => ({ corners: liveEventBoundary ?? NOTHING, color: liveEventBoundaryColor }),
    [liveEventBoundary, liveEventBoundaryColor],
  )
  const { selectedMapFilters } = useMapFilters()
  const { getMapPageSetting } = useClientSettings()
  const { trackClientAction } = useAnalytics()
  const viewport = useSettledViewport()
  useSetMapFiltersTracking()

  const trackStart = useEffectEvent(() => {
    trackClientAction('LoadRealityChannelMapViewport', {
      realityChannel: channel.name,
      sourceTypeMap: channel.sources.map(({ name, dropTypes }) => ({ source: name, dropType: dropTypes })),
      zoomLevel: viewport?.zoomLevel,
      bounds: viewport?.bounds,
    })
  })
  const isOpen = Boolean(viewport)
  useEffect(() => {
    if (isOpen) trackStart()
  }, [isOpen])

  if (!viewport) return null
  return (
    <QueryView<DefaultRealityChannelQR_Query>
      key={channel.id}
      query={graphql`
        query DefaultRealityChannelQR_Query(
          $includeRealityChannelMapObjectsInLatLngBounds: Boolean!
          $realityChannelMapObjectsInLatLngBoundsInput: RealityChannelMapObjectsInLatLngBoundsInput!
        ) {
          realityChannelMapObjectsInLatLngBounds(input: $realityChannelMapObjectsInLatLngBoundsInput)
            @include(if: $includeRealityChannelMapObjectsInLatLngBounds) {
            id
            mapObjectType
            mrlGym {
              beacons {
                id
              }
              raid {
                rating
                bossName
                bossImageUrl
              }
            }
            mrlPowerspot {
              maxBattle {
                rating
                bossName
                bossImageUrl
              }
              overrideMaxBattle {
                openTime
                rating
                bossName
                bossImageUrl
              }
              overrideBattleStartMinutes
              overrideBattleEndMinutes
            }
            mrlRoute {
              distanceMeters
              reversible
              tagList
              startPoi {
                fortId
              }
            }
            ...MapObjectOverlayBase_mapObjects
            ...MapObjectMarkerRenderer_mapObject
            ...MrlGroupedRouteMarkerWrapper_mapObjects
          }
          me {
            ...MapObjectMarkerRenderer_me
          }
        }
      `}
      variables={buildChannelQueryVariables(viewport, channel, selectedMapFilters, getMapPageSetting)}
      keepsData="always"
      loading={<TellProgress isLoading />}
      failure={() => <TellProgress hasFailed />}
    >
      {({ realityChannelMapObjectsInLatLngBounds: mapObjects, me }, isLoading, hasFailed) => (
        <>
          <TellProgress isLoading={isLoading} hasFailed={hasFailed} />
          {me && <DefaultRealityChannelContent mapObjects={mapObjects ?? NOTHING} me={me} border={border} />}
        </>
      )}
    </QueryView>
  )
}
