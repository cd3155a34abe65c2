import { useMemo } from 'react'
import type { MrlRealityChannelQR_Query$data } from '@/__generated__/MrlRealityChannelQR_Query.graphql'
import { lazyPart } from '@/core/loading/lazyPart'
import { isDefined } from '@/core/state/isDefined'
import { isMegaEnhancedRaid } from '@/raids/rules/raidLevels'
import { useIsTeamUpEnabled } from '@/raids/team-up/useIsTeamUpEnabled'
import { FilterMenuButton } from '../../filters/menus/FilterMenuButton'
import { BeaconCountdownTimer } from '../../flares/BeaconCountdownTimer'
import { useMapPage } from '../../MapPageContext'
import type { ChannelContentProps } from '../channel/ChannelContentProps'
import { type ChannelMapObject, ChannelMapObjects } from '../channel/ChannelMapObjects'
import { useShownMapObjects } from '../channel/useShownMapObjects'
import { useMapObjectFiltering } from '../nearby/MapObjectFilteringContext'
import { NearbyDrawer } from '../nearby/NearbyDrawer'
import { NearbyDrawerButton } from '../nearby/NearbyDrawerButton'
import { MapCorner } from '../root/MapCorner'
import { MapTools } from '../root/MapTools'
import { MrlRoutesLayerButton } from './MrlRoutesLayerButton'
import type { MrlMapView } from './useMrlMapView'
import { useOpenTeamUp } from './useOpenTeamUp'

const TeamUpIcon = lazyPart(() => import('@/raids/team-up/map-button/TeamUpIcon'))

type Answer = MrlRealityChannelQR_Query$data

interface Props extends Pick<ChannelContentProps, 'realityChannel' | 'border'> {
  view: MrlMapView
  nearbyActivePois: Answer['nearbyActivePois']
  mapObjectsInBounds: Answer['realityChannelMapObjectsInLatLngBounds']
  me: NonNullable<Answer['me']>
  isLoading: boolean
  hasFailed: boolean
}

/** The map of Morletta's own channel. */
export function MrlRealityChannelContent({
  realityChannel,
  border,
  view,
  nearbyActivePois,
  mapObjectsInBounds,
  me,
  isLoading,
  hasFailed,
}: Props) {
  const { selectMapObject } = useMapPage()
  const { canRenderMapObject } = useMapObjectFiltering()
  const isTeamUpEnabled = useIsTeamUpEnabled()
  const openTeamUp = useOpenTeamUp()
  const mapObjects = useMemo(
    () => [...(nearbyActivePois ?? []), ...(mapObjectsInBounds ?? [])],
    [nearbyActivePois, mapObjectsInBounds],
  )
  const shown = useShownMapObjects(mapObjects, { hiddenKind: 'MRL_NIMBRA_SOCIAL', subject: view.subject })
  const [visible, nearby] = useMemo(
    () => [shown.filter(canRenderMapObject), shown.map(({ nearby }) => nearby).filter(isDefined)],
    [shown, canRenderMapObject],
  )
  const isRoutesEnabled = realityChannel.sources.some(({ dropTypes }) => dropTypes?.includes('MRL_ROUTE'))
  const areRoutesVisible = view.hasFilters || view.showRoutes || view.tab === 'routes'

  const getMarkerLook = ({ mapObjectType, mrlGym }: ChannelMapObject) => {
    if (isMegaEnhancedRaid(mrlGym?.raid?.rating)) return null
    if (mapObjectType === 'MRL_ROUTE') return { isVisible: areRoutesVisible }
    return { isMinimized: areRoutesVisible && !view.hasFilters }
  }
  const countdown = <BeaconCountdownTimer me={me} />
  return (
    <>
      <MapCorner at="start">
        {view.hasFilters && <FilterMenuButton mapObjects={mapObjects} />}
        {!view.hasFilters && !view.isNearbyOpen && isRoutesEnabled && (
          <MrlRoutesLayerButton showRoutes={view.showRoutes} onClick={view.toggleRoutes} />
        )}
        {!view.hasFilters && countdown}
      </MapCorner>
      {view.hasFilters && <MapCorner at="end">{countdown}</MapCorner>}
      {!view.hasFilters && isTeamUpEnabled && (
        <MapCorner at="end">
          <TeamUpIcon onClick={() => openTeamUp()} />
        </MapCorner>
      )}
      {!view.hasFilters && (
        <MapTools>
          <NearbyDrawerButton isOpen={view.isNearbyOpen} onClick={view.openNearby} />
        </MapTools>
      )}
      <NearbyDrawer
        isOpen={view.isNearbyOpen}
        onClose={view.closeNearby}
        tab={view.tab}
        onTabChange={view.setTab}
        mapObjects={nearby}
        me={me}
        isDataLoading={isLoading}
        hasFailed={hasFailed}
        isRoutesEnabled={isRoutesEnabled}
        selectMapObject={(id, mapObjectType) => {
          if (mapObjectType === 'MRL_ROUTE') view.openRoutes()
          selectMapObject(id)
        }}
      />
      <ChannelMapObjects mapObjects={visible} me={me} border={border} getMarkerLook={getMarkerLook} />
    </>
  )
}
