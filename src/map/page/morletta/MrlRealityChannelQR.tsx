import { graphql } from 'react-relay'
import type { MrlRealityChannelQR_Query } from '@/__generated__/MrlRealityChannelQR_Query.graphql'
import { useClientSettings } from '@/core/flags/ClientSettingsContext'
import { QueryView } from '@/core/graphql/QueryView'
import { useMapFilters } from '../../filters/MapFilterContext'
import type { ChannelContentProps } from '../channel/ChannelContentProps'
import { MapQueryStatus } from '../channel/MapQueryStatus'
import { MapObjectFilteringProvider } from '../nearby/MapObjectFilteringProvider'
import { buildMrlDrawerQueryVariables } from './buildMrlDrawerQueryVariables'
import { buildMrlFilterQueryVariables } from './buildMrlFilterQueryVariables'
import { MrlMapUrlActionHandler } from './MrlMapUrlActionHandler'
import { MrlRealityChannelContent } from './MrlRealityChannelContent'
import { useMrlMapView } from './useMrlMapView'

/** Loads Morletta's objects in the visible area, depending on the filters or on the list that is open. */
export function MrlRealityChannelQR({ realityChannel, viewport, border }: ChannelContentProps) {
  const { selectedMapFilters } = useMapFilters()
  const { getMapPageSetting } = useClientSettings()
  const view = useMrlMapView()
  const shown = { openTab: view.isNearbyOpen ? view.tab : null, showRoutes: view.hasRoutes }
  return (
    <>
      <MrlMapUrlActionHandler view={view} />
      <QueryView<MrlRealityChannelQR_Query>
        query={graphql`
          query MrlRealityChannelQR_Query(
            $includeNearbyActivePois: Boolean!
            $includeRealityChannelMapObjectsInLatLngBounds: Boolean!
            $nearbyActivePoisInput: NearbyActivePoisInput!
            $realityChannelMapObjectsInLatLngBoundsInput: RealityChannelMapObjectsInLatLngBoundsInput!
            $isNearbyOpen: Boolean!
          ) {
            nearbyActivePois(input: $nearbyActivePoisInput) @include(if: $includeNearbyActivePois) {
              ...ChannelMapObjects_mapObject @relay(mask: false)
              ... on MapObject @include(if: $isNearbyOpen) @alias(as: "nearby") {
                ...ActivityFeed_mapObjects
              }
            }
            realityChannelMapObjectsInLatLngBounds(input: $realityChannelMapObjectsInLatLngBoundsInput)
              @include(if: $includeRealityChannelMapObjectsInLatLngBounds) {
              ...ChannelMapObjects_mapObject @relay(mask: false)
              ... on MapObject @include(if: $isNearbyOpen) @alias(as: "nearby") {
                ...ActivityFeed_mapObjects
              }
            }
            me {
              ...MapObjectMarkerRenderer_me
              ...GymFlareTimer_me
              ...BeaconCountdownTimer_me
              ...ActivityFeed_me
            }
          }
        `}
        variables={{
          ...(view.hasFilters
            ? buildMrlFilterQueryVariables(viewport, realityChannel, selectedMapFilters, getMapPageSetting)
            : buildMrlDrawerQueryVariables(viewport, realityChannel, shown, getMapPageSetting)),
          isNearbyOpen: view.isNearbyOpen,
        }}
        keepsData="always"
        loading={<MapQueryStatus isLoading />}
        failure={() => <MapQueryStatus hasFailed />}
      >
        {({ nearbyActivePois, realityChannelMapObjectsInLatLngBounds, me }, isLoading, failure) => (
          <MapObjectFilteringProvider disableFiltering={!view.isNearbyOpen || view.tab !== 'pois'}>
            <MapQueryStatus isLoading={isLoading} hasFailed={Boolean(failure)} />
            {me && (
              <MrlRealityChannelContent
                realityChannel={realityChannel}
                border={border}
                view={view}
                nearbyActivePois={nearbyActivePois}
                mapObjectsInBounds={realityChannelMapObjectsInLatLngBounds}
                me={me}
                isLoading={isLoading}
                hasFailed={Boolean(failure)}
              />
            )}
          </MapObjectFilteringProvider>
        )}
      </QueryView>
    </>
  )
}
