import { useEffectEvent } from 'react'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { UrlAction } from '@/core/navigation/routes/UrlAction'
import { UrlActionListener } from '@/core/navigation/url-actions/UrlActionListener'
import { type DevicePosition, useCurrentLocation } from '@/location/position/CurrentLocationContext'
import { useMapInstance } from '../../engine/MapInstanceContext'
import { useMapFilters } from '../../filters/MapFilterContext'
import { MapFilterType } from '../../filters/MapFilterType'
import type { MrlMapView } from './useMrlMapView'

/** Handles links to the creature game's map that show the list of what is nearby, or the routes. */
export function MrlMapUrlActionHandler({ view }: { view: MrlMapView }) {
  const { isActivePage } = useQuillmarPage()
  const { map, setAutoCentering } = useMapInstance()
  const { getCurrentPosition } = useCurrentLocation()
  const { setSelectedMapFilterTypes } = useMapFilters()

  const showDevice = useEffectEvent(({ coords }: DevicePosition) =>
    view.showAboveNearby({ lat: coords.latitude, lng: coords.longitude }),
  )
  const showNearby = async () => {
    view.openNearby()
    const position = await getCurrentPosition()
    if (position) showDevice(position)
  }

  const act = (name: string) => {
    if (name !== UrlAction.SHOW_ACTIVITY_FEED && name !== UrlAction.SHOW_ROUTES) return false
    setAutoCentering(false)
    if (name === UrlAction.SHOW_ACTIVITY_FEED) void showNearby()
    else {
      setSelectedMapFilterTypes([MapFilterType.ROUTES])
      view.openRoutes()
    }
    return true
  }
  return <UrlActionListener isActive={isActivePage && map !== null} onNewAction={act} />
}
