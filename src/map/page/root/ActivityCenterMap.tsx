import { graphql } from 'react-relay'
import type { ActivityCenterMap_realityChannel$key } from '@/__generated__/ActivityCenterMap_realityChannel.graphql'
import { AnalyticsProvider } from '@/core/analytics/AnalyticsProvider'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { MapFilterProvider } from '../../filters/MapFilterProvider'
import { ShareMapObjectPaneProvider } from '../../objects/sharing/ShareMapObjectPaneProvider'
import { WebArProvider } from '../../web-ar/WebArProvider'
import { RealityChannelRenderer } from '../channel/RealityChannelRenderer'
import styles from './ActivityCenterMap.module.css'
import { MapHeader } from './MapHeader'
import { MapLayout } from './MapLayout'
import { MapUrlActionHandler } from './MapUrlActionHandler'
import { useMapProvider } from './mapProvider'
import { PostCreationProvider } from './PostCreationProvider'
import { QuillmarMap } from './QuillmarMap'
import { SelectedMapObject } from './SelectedMapObject'

const VIEW = { view: 'map' }

interface Props {
  selectedRealityChannel: ActivityCenterMap_realityChannel$key
  /** Selects the channel of a game, if that game has one. Missing where there is no other one to select. */
  selectRealityChannel?: (game: string) => void
}

/** The first tab as a map: what the selected channel has around the person. */
export default function ActivityCenterMap({ selectedRealityChannel, selectRealityChannel }: Props) {
  const channel = useFragmentData(
    graphql`
      fragment ActivityCenterMap_realityChannel on RealityChannel {
        id
        metadata {
          googleMapsPlatformMapId
        }
        ...MapHeader_realityChannel
        ...RealityChannelRenderer_realityChannel
      }
    `,
    selectedRealityChannel,
  )
  const provider = useMapProvider()
  // Another map id opens another map, which would be pointless for the other providers.
  const mapId = provider === 'GOOGLE' ? channel.metadata?.googleMapsPlatformMapId : undefined
  return (
    <AnalyticsProvider contextArgs={VIEW}>
      <MapFilterProvider realityChannelId={channel.id}>
        <ShareMapObjectPaneProvider>
          <WebArProvider>
            <div className={styles.page}>
              <QuillmarMap provider={provider} mapId={mapId ?? undefined} realityChannelId={channel.id}>
                <PostCreationProvider>
                  <MapUrlActionHandler selectRealityChannel={selectRealityChannel} />
                </PostCreationProvider>
                <RealityChannelRenderer realityChannel={channel} />
                <MapLayout>
                  <SelectedMapObject />
                </MapLayout>
              </QuillmarMap>
              <MapHeader realityChannel={channel} />
            </div>
          </WebArProvider>
        </ShareMapObjectPaneProvider>
      </MapFilterProvider>
    </AnalyticsProvider>
  )
}
