import { isEqual } from 'es-toolkit'
import {
  type PropsWithChildren,
  useCallback,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react'
import type { MapBounds } from '@/core/geo/bounds'
import { getDistanceMeters } from '@/core/geo/distance'
import type { LatLng } from '@/core/geo/LatLng'
import { MAP_DEFAULT_CENTER } from '@/core/geo/mapDefaults'
import { useOnNetworkRecovery } from '@/core/http/useOnNetworkRecovery'
import { logError } from '@/core/reporting/logError'
import { LocationStore } from '@/core/storage/LocationStore'
import { TimeMs } from '@/core/time/TimeMs'
import { delay } from '@/core/time/timeout'
import { useCurrentLocation, useCurrentPosition } from '@/location/position/CurrentLocationContext'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { DeviceMarker } from './DeviceMarker'
import { MapCamera } from './MapCamera'
import styles from './MapContainer.module.css'
import { MapFailure } from './MapFailure'
import { type MapInstance, MapInstanceContext } from './MapInstanceContext'
import { predictViewport } from './predictViewport'
import type { Camera, MapAdapter, MapEvents, MapOptions, MapProvider } from './providers/MapAdapter'
import { loadProvider } from './providers/PROVIDERS'

const POSITION_TIMEOUT_MS = 5 * TimeMs.SECOND
const POSITION_OPTIONS = { maximumAge: 0, timeout: POSITION_TIMEOUT_MS, enableHighAccuracy: true }

/** After this time, people can try again. A map that comes later still opens. */
const OPENING_LIMIT_MS = 30 * TimeMs.SECOND

/** The map only follows moves beyond this distance: reported positions jitter even when the device lies still. */
const FOLLOW_DISTANCE_METERS = 10

/** What the map shows once it has stopped moving. */
export interface MapViewport {
  bounds: MapBounds
  center: LatLng
  zoomLevel: number
}

interface Props extends PropsWithChildren {
  provider?: MapProvider
  /** Where the map opens. After a change of `provider` or `mapId`, the new map opens where the old one was. */
  options: MapOptions
  /** The map is only a picture: it ignores touches, so that the page scrolls, and a failure shows no message. */
  isPicture?: boolean
  /** The map follows the device from the start. */
  autoCenteringEnabled?: boolean
  /** Shows a marker at the device's position. */
  showCurrentDeviceLocation?: boolean
  /** Watches the device's position while the map is open. */
  watchDeviceLocation?: boolean
  /**
   * Called with what the map is going to show, before it has loaded. The children are then rendered at once, so that
   * their data loads at the same time. What they put on the map appears with it.
   */
  onPredicted?: (viewport: MapViewport) => void
  /** Called each time the map has stopped moving, and once when it has opened. */
  onIdle?: (viewport: MapViewport) => void
  onZoomChanged?: (zoom: number) => void
  onDragStart?: () => void
  /** A tap on the map itself that no tap listener has handled. */
  onClick?: () => void
}

interface Open {
  map: MapAdapter
  camera: MapCamera
}

const readViewport = (map: MapAdapter): MapViewport => ({
  bounds: map.getBounds(),
  center: map.getCenter(),
  zoomLevel: map.getZoom(),
})

interface Listeners {
  rest: (open?: Open) => void
  changeZoom: (open?: Open) => void
  startDrag: (open?: Open) => void
  tap: (place: LatLng) => void
  reopen: () => void
}

/**
 * The listeners of an open map. They are created outside the component: a closure inside it would keep the previous map
 * in memory, which keeps the one before it, and so on.
 */
const createMapEvents = (
  element: HTMLElement,
  opened: { current?: Open },
  { rest, changeZoom, startDrag, tap, reopen }: Listeners,
): MapEvents => ({
  onIdle() {
    delete element.dataset.isMoving
    rest(opened.current)
  },
  onZoomChanged() {
    element.dataset.isMoving = ''
    changeZoom(opened.current)
  },
  onDragStart() {
    element.dataset.isMoving = ''
    startDrag(opened.current)
  },
  onClick: tap,
  onLost: reopen,
})

/**
 * A map that fills its parent. Children get the map from `useMapInstance` and are rendered once it has opened, or
 * earlier with `onPredicted`.
 */
export function MapContainer({
  provider = 'GOOGLE',
  options,
  isPicture = false,
  autoCenteringEnabled = false,
  showCurrentDeviceLocation = false,
  watchDeviceLocation = false,
  children,
  ...events
}: Props) {
  const { getCurrentPosition, watchPosition } = useCurrentLocation()
  const position = useCurrentPosition()
  const place = useRef<HTMLDivElement>(null)
  const [open, setOpen] = useState<Open>()
  const [showsChildren, setShowsChildren] = useState(false)
  const [attempt, setAttempt] = useState(0)
  const [hasFailed, setHasFailed] = useState(false)
  const [isLoadingGeoLocation, setIsLoadingGeoLocation] = useState(false)
  const isFollowing = useRef(autoCenteringEnabled)
  /** Where the next map opens. */
  const nextCamera = useRef<Camera>(undefined)
  const tapListeners = useRef(new Set<(place: LatLng) => boolean>())

  const rest = useEffectEvent((open?: Open) => {
    // A hidden map has no size, so its bounds would be wrong.
    if (!open?.map.getDiv().clientWidth) return
    if (open.camera.isFlying) {
      // Google's raster maps only have whole zoom levels, and come to rest at the last one before the animation has
      // ended.
      open.camera.onLanding = () => rest(open)
      return
    }
    events.onIdle?.(readViewport(open.map))
  })
  const changeZoom = useEffectEvent((open?: Open) => {
    if (!open) return
    if (!open.camera.isFlying) isFollowing.current = false
    events.onZoomChanged?.(open.map.getZoom())
  })
  const startDrag = useEffectEvent((open?: Open) => {
    open?.camera.stop()
    isFollowing.current = false
    events.onDragStart?.()
  })
  const tap = useEffectEvent((at: LatLng) => {
    for (const listener of tapListeners.current) if (listener(at)) return
    events.onClick?.()
  })
  const retry = () => {
    setHasFailed(false)
    setAttempt(attempt + 1)
  }
  const reopen = useEffectEvent(retry)
  const { mapId } = options
  const openMap = useEffectEvent(async (element: HTMLElement, opened: { current?: Open }) => {
    const openProvidersMap = await loadProvider(provider)
    const map = await openProvidersMap(
      element,
      { ...options, ...nextCamera.current },
      createMapEvents(element, opened, { rest, changeZoom, startDrag, tap, reopen }),
    )
    return { map, camera: new MapCamera(map) }
  })

  const foresee = useEffectEvent(() => {
    const { clientWidth, clientHeight } = place.current!
    if (!events.onPredicted || !clientWidth) return
    const viewport = predictViewport(options, clientWidth, clientHeight)
    nextCamera.current = { center: viewport.center, zoom: viewport.zoomLevel }
    events.onPredicted(viewport)
    setShowsChildren(true)
  })
  useLayoutEffect(() => foresee(), [])

  // biome-ignore lint/correctness/useExhaustiveDependencies: another provider or map id needs a new map
  useEffect(() => {
    const element = document.createElement('div')
    element.className = styles.map!
    element.inert = isPicture
    place.current!.append(element)
    let isGone = false
    const opened: { current?: Open } = {}
    const close = ({ map, camera }: Open) => {
      camera.stop()
      map.remove()
    }
    const limit = setTimeout(() => setHasFailed(true), OPENING_LIMIT_MS)
    openMap(element, opened)
      .finally(() => clearTimeout(limit))
      .then(
        (open) => {
          if (isGone) return close(open)
          opened.current = open
          setOpen(open)
          setHasFailed(false)
          setShowsChildren(true)
          rest(open)
        },
        (error) => {
          if (isGone) return
          logError('MapContainer.openMap', 'openMap', 'MapContainer', error)
          setHasFailed(true)
        },
      )
    return () => {
      isGone = true
      clearTimeout(limit)
      if (opened.current) {
        const { map } = opened.current
        nextCamera.current = { center: map.getCenter(), zoom: map.getZoom() }
        close(opened.current)
      }
      element.remove()
      setOpen(undefined)
    }
  }, [provider, mapId, attempt])

  useEffect(() => (watchDeviceLocation ? watchPosition() : undefined), [watchDeviceLocation, watchPosition])

  const follow = useEffectEvent(() => {
    if (!open || !position || !isFollowing.current) return
    const { lat, lng } = open.map.getCenter()
    const { latitude, longitude } = position.coords
    if (getDistanceMeters(position.coords, { latitude: lat, longitude: lng }) > FOLLOW_DISTANCE_METERS) {
      open.camera.flyTo({ lat: latitude, lng: longitude })
    }
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: the map follows each new position
  useEffect(() => follow(), [position, open])

  const camera = open?.camera
  const isLocating = useRef(false)
  const recenterMap = useCallback(async () => {
    if (isLocating.current) return true
    isLocating.current = true
    setIsLoadingGeoLocation(true)
    const wasFollowing = isFollowing.current
    const found = await Promise.race([
      getCurrentPosition(POSITION_OPTIONS, { mayAsk: true }),
      delay(POSITION_TIMEOUT_MS),
    ])
    const { latitude, longitude } = LocationStore.getLocation()!.coords
    const place = { lat: latitude, lng: longitude }
    // A device that was never found has only the default place, which means nothing to the person.
    const isKnown = found || !isEqual(place, MAP_DEFAULT_CENTER)
    // If the person has moved the map while waiting, leave it there.
    if (isKnown && isFollowing.current === wasFollowing) camera?.flyTo(place)
    isLocating.current = false
    setIsLoadingGeoLocation(false)
    return Boolean(found)
  }, [camera, getCurrentPosition])

  const instance = useMemo(
    (): MapInstance => ({
      map: open?.map ?? null,
      camera: open?.camera ?? null,
      isLoadingGeoLocation,
      recenterMap,
      setAutoCentering(isOn) {
        const wasOn = isFollowing.current
        isFollowing.current = isOn
        return wasOn
      },
      addTapListener(listener) {
        tapListeners.current.add(listener)
        return () => tapListeners.current.delete(listener)
      },
    }),
    [open, isLoadingGeoLocation, recenterMap],
  )

  useOnNetworkRecovery(() => hasFailed && retry())
  return (
    <MapInstanceContext value={instance}>
      <div ref={place} className={styles.place}>
        {isPicture ? null : hasFailed ? (
          <MapFailure retry={retry} />
        ) : (
          !open && <UIDelayedSpinner delayMs={TimeMs.SECOND} className={styles.spinner} />
        )}
      </div>
      {showCurrentDeviceLocation && position && <DeviceMarker position={position} />}
      {showsChildren && children}
    </MapInstanceContext>
  )
}
