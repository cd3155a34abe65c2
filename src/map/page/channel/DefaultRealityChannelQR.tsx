import { graphql } from 'react-relay'
import type {
  DefaultRealityChannelQR_Query,
  DefaultRealityChannelQR_Query$data,
} from '@/__generated__/DefaultRealityChannelQR_Query.graphql'
import { useClientSettings } from '@/core/flags/ClientSettingsContext'
import { QueryView } from '@/core/graphql/QueryView'
import { useMapFilters } from '../../filters/MapFilterContext'
import { FilterMenuButton } from '../../filters/menus/FilterMenuButton'
import { BeaconCountdownTimer } from '../../flares/BeaconCountdownTimer'
import { MapCorner } from '../root/MapCorner'
import { buildChannelQueryVariables } from './buildChannelQueryVariables'
import type { ChannelContentProps } from './ChannelContentProps'
import { ChannelMapObjects } from './ChannelMapObjects'
import { MapQueryStatus } from './MapQueryStatus'
import { useShownMapObjects } from './useShownMapObjects'

const NOTHING: readonly never[] = []

interface ContentProps extends Pick<ChannelContentProps, 'realityChannel' | 'border'> {
  mapObjects: NonNullable<DefaultRealityChannelQR_Query$data['realityChannelMapObjectsInLatLngBounds']>
  me: NonNullable<DefaultRealityChannelQR_Query$data['me']>
}

function Content({ realityChannel, border, mapObjects, me }: ContentProps) {
  const shown = useShownMapObjects(mapObjects)
  const hasGyms = realityChannel.sources.some(({ dropTypes }) => dropTypes?.includes('MRL_GYM'))
  return (
    <>
      <MapCorner at="start">
        <FilterMenuButton mapObjects={mapObjects} />
      </MapCorner>
      <MapCorner at="end">{hasGyms && <BeaconCountdownTimer me={me} />}</MapCorner>
      <ChannelMapObjects mapObjects={shown} me={me} border={border} />
    </>
  )
}

/** Loads the objects of a channel in the visible area. The previous ones stay until the response arrives. */
export function DefaultRealityChannelQR({ realityChannel, viewport, border }: ChannelContentProps) {
  const { selectedMapFilters } = useMapFilters()
  const { getMapPageSetting } = useClientSettings()
  return (
    <QueryView<DefaultRealityChannelQR_Query>
      query={graphql`
        query DefaultRealityChannelQR_Query(
          $includeRealityChannelMapObjectsInLatLngBounds: Boolean!
          $realityChannelMapObjectsInLatLngBoundsInput: RealityChannelMapObjectsInLatLngBoundsInput!
        ) {
          realityChannelMapObjectsInLatLngBounds(input: $realityChannelMapObjectsInLatLngBoundsInput)
            @include(if: $includeRealityChannelMapObjectsInLatLngBounds) {
            ...ChannelMapObjects_mapObject @relay(mask: false)
          }
          me {
            ...MapObjectMarkerRenderer_me
            ...GymFlareTimer_me
            ...BeaconCountdownTimer_me
          }
        }
      `}
      variables={buildChannelQueryVariables(viewport, realityChannel, selectedMapFilters, getMapPageSetting)}
      keepsData="always"
      loading={<MapQueryStatus isLoading />}
      failure={() => <MapQueryStatus hasFailed />}
    >
      {({ realityChannelMapObjectsInLatLngBounds: mapObjects, me }, isLoading, failure) => (
        <>
          <MapQueryStatus isLoading={isLoading} hasFailed={Boolean(failure)} />
          {me && (
            <Content
              realityChannel={realityChannel}
              border={border}
              mapObjects={mapObjects ?? NOTHING}
              me={me}
            />
          )}
        </>
      )}
    </QueryView>
  )
}
