import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { UrlAction } from '@/core/navigation/routes/UrlAction'
import { UrlActionListener } from '@/core/navigation/url-actions/UrlActionListener'
import { useCurrentLocation } from '@/location/position/CurrentLocationContext'
import { useMapInstance } from '../../engine/MapInstanceContext'
import { useMapFilters } from '../../filters/MapFilterContext'
import { MapFilterType } from '../../filters/MapFilterType'
import type { MrlMapView } from './useMrlMapView'

/** Handles links to the creature game's map that show the list of what is nearby, or the routes. */
export function MrlMapUrlActionHandler({ view }: { view: MrlMapView }) {
  const { isActivePage } = useQuillmarPage()
  const { map, camera, setAutoCentering } = useMapInstance()
  const { getCurrentPosition } = useCurrentLocation()
  const { setSelectedMapFilterTypes } = useMapFilters()

  const showNearby = async () => {
    view.openNearby()
    const position = await getCurrentPosition()
    if (position && map) {
      const { latitude, longitude } = position.coords
      // The list covers the lower half.
      camera?.centerWithOffset({ lat: latitude, lng: longitude }, map.getZoom(), 0, window.innerHeight / 4)
    }
    // Opens the list again: it may have been closed before the map moved to the person's position.
    view.openNearby()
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
  return <UrlActionListener isActive={isActivePage} onNewAction={act} />
}
