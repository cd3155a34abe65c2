import { useEffectEvent } from 'react'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { UrlAction } from '@/core/navigation/routes/UrlAction'
import type { ActionData } from '@/core/navigation/url-actions/actionData'
import { useUrlAction } from '@/core/navigation/url-actions/UrlActionContext'
import { UrlActionListener } from '@/core/navigation/url-actions/UrlActionListener'
import { type DevicePosition, useCurrentLocation } from '@/location/position/CurrentLocationContext'
import { useMapInstance } from '../../engine/MapInstanceContext'
import { useMapFilters } from '../../filters/MapFilterContext'
import { MapFilterType } from '../../filters/MapFilterType'
import type { MrlMapView } from './useMrlMapView'
import { useOpenTeamUp } from './useOpenTeamUp'

/** Handles links to Morletta's map that show the list of what is nearby, the routes, or team-up. */
export function MrlMapUrlActionHandler({ view }: { view: MrlMapView }) {
  const { isActivePage } = useQuillmarPage()
  const { map, setAutoCentering } = useMapInstance()
  const { getCurrentPosition } = useCurrentLocation()
  const { setSelectedMapFilterTypes } = useMapFilters()
  const openTeamUp = useOpenTeamUp()
  const { pendingAction } = useUrlAction()

  const showDevice = useEffectEvent(({ coords }: DevicePosition) =>
    view.showAboveNearby({ lat: coords.latitude, lng: coords.longitude }),
  )
  const showNearby = async () => {
    view.openNearby()
    const position = await getCurrentPosition()
    if (position) showDevice(position)
  }

  const actions = new Map<string, (data: ActionData) => void>([
    [UrlAction.SHOW_ACTIVITY_FEED, () => void showNearby()],
    [
      UrlAction.SHOW_ROUTES,
      () => {
        setSelectedMapFilterTypes([MapFilterType.ROUTES])
        view.openRoutes()
      },
    ],
    [
      UrlAction.SHOW_TEAM_UP,
      ({ raidToHostMapObjectId: id }) => openTeamUp(typeof id === 'string' ? id : undefined),
    ],
  ])
  const act = (name: string, data: ActionData) => {
    const perform = actions.get(name)
    if (!perform) return false
    setAutoCentering(false)
    perform(data)
    return true
  }
  // Those who were offered a raid have a minute to answer, which is too short to wait for the map on a slow network.
  const canAct = map !== null || pendingAction?.actionName === UrlAction.SHOW_TEAM_UP
  return <UrlActionListener isActive={isActivePage && canAct} onNewAction={act} />
}
