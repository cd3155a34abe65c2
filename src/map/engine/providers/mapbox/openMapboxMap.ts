import 'maplibre-gl/dist/maplibre-gl.css'
import { Map as MapLibreMap, setWorkerUrl } from 'maplibre-gl'
import workerUrl from 'maplibre-gl/dist/maplibre-gl-worker.mjs?worker&url'
import { AppConfig } from '@/core/config/AppConfig'
import { wrapLongitude } from '@/core/geo/wrapLongitude'
import { onNetworkRecovery } from '@/core/http/networkRecoveries'
import { t } from '@/core/i18n/useTranslation'
import type { OpenMap } from '../MapAdapter'
import { collectMissingTiles } from './collectMissingTiles'
import { findMapboxAddress } from './findMapboxAddress'
import { MapboxMapAdapter, ZOOM_SHIFT } from './MapboxMapAdapter'

setWorkerUrl(workerUrl)

export const openMapboxMap: OpenMap = async (container, options, events) => {
  const { center, zoom, minZoom = 0, maxZoom = 22 } = options
  const map = new MapLibreMap({
    container,
    style: AppConfig.get('QUILLMAR_APP_MAPBOX_MAP_STYLE'),
    transformRequest: (url, type) =>
      url.startsWith('mapbox:')
        ? { url: findMapboxAddress(url, AppConfig.get('QUILLMAR_APP_MAPBOX_ACCESS_TOKEN'), type) }
        : undefined,
    // Mapbox's newer styles contain things that this library doesn't know. It would reject the whole style.
    validateStyle: false,
    center,
    zoom: zoom - ZOOM_SHIFT,
    minZoom: minZoom - ZOOM_SHIFT,
    maxZoom: maxZoom - ZOOM_SHIFT,
    interactive: !options.isFixed,
    dragRotate: false,
    pitchWithRotate: false,
    touchPitch: false,
    keyboard: false,
    attributionControl: { compact: true },
    // Without a network, the map would lose each tile that it can't renew.
    refreshExpiredTiles: false,
    locale: { 'Map.Title': t('MAP'), 'AttributionControl.ToggleAttribution': t('MAP_SOURCES') },
  })
  map.touchZoomRotate.disableRotation()
  // Otherwise markers would cover the controls on the map.
  map.getCanvasContainer().style.isolation = 'isolate'
  await new Promise<void>((resolve, reject) => {
    map.once('style.load', () => resolve())
    map.once('error', ({ error }) => reject(error))
  }).catch((error) => {
    map.remove()
    throw error
  })

  // Animations call `moveCamera` in every frame, and each call fires "moveend". The map only counts as idle if no other
  // call follows.
  let frame = 0
  const restSoon = () => {
    cancelAnimationFrame(frame)
    frame = requestAnimationFrame(() => {
      frame = requestAnimationFrame(() => !map.isMoving() && events.onIdle())
    })
  }
  map.on('moveend', restSoon)
  map.on('zoom', events.onZoomChanged)
  map.on('dragstart', events.onDragStart)
  map.on('click', ({ lngLat: { lat, lng } }) => events.onClick({ lat, lng: wrapLongitude(lng) }))
  map.on('remove', () => cancelAnimationFrame(frame))
  map.on('remove', onNetworkRecovery(collectMissingTiles(map)))
  return new MapboxMapAdapter(map)
}
