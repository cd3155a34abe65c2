import { useCallback, useEffect, useEffectEvent, useMemo, useRef, useState } from 'react'
import { graphql } from 'react-relay'
import { recycleNodesInto } from 'relay-runtime'
import type { MapObjectOverlayBase_mapObjects$key } from '@/__generated__/MapObjectOverlayBase_mapObjects.graphql'
import type { LatLng } from '@/core/geo/LatLng'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { logError } from '@/core/reporting/logError'
import { useIsExperimentEnabled } from '@/core/storage/useIsExperimentEnabled'
import { RefreshAt } from '@/core/time/RefreshAt'
import { useMapInstance } from '../MapInstanceContext'
import type { MapBorder } from './createBorderLayer'
import { createOverlayIcons } from './createOverlayIcons'
import { type DeckOverlay, loadOverlay, type OverlayContent } from './DeckOverlay'
import { findNextChange } from './findNextChange'
import { findTappedIcon } from './findTappedIcon'
import { selectRoute } from './routes/selectRoute'

const NO_BORDER: MapBorder = { corners: [] }

const CONTEXT_EVENTS = ['webglcontextlost', 'webglcontextrestored']

interface Props {
  mapObjects: MapObjectOverlayBase_mapObjects$key
  /** Draws each object as a dot. If false, the objects that `filterMapObjectsForMarkers` returns need markers. */
  clustersVisible: boolean
  selectedMapObjectId?: string
  useSingleColorForGymDots?: boolean
  border?: MapBorder
  /** A tap on the icon of an object, or of several routes that start at the same stop. */
  onClick?: (mapObjectId: string, groupedIds?: string[]) => void
}

/** Reuses the parts of the previous value that are equal to the new ones, so that deck.gl doesn't upload them again. */
function useRecycled<Value>(value: Value): Value {
  const former = useRef(value)
  const recycled = useMemo(() => recycleNodesInto(former.current, value), [value])
  useEffect(() => {
    former.current = recycled
  }, [recycled])
  return recycled
}

const hasAnything = ({ border, selectedMapObjectId, ...icons }: OverlayContent): boolean =>
  border.corners.length > 0 || Object.values(icons).some(({ length }) => length > 0)

/**
 * Draws with WebGL what would be too slow as DOM elements: thousands of objects, areas and outlines. The code and the
 * canvas are created once there is something to draw.
 */
export function MapObjectDeckOverlay({
  clustersVisible,
  selectedMapObjectId,
  useSingleColorForGymDots,
  border,
  onClick,
  ...props
}: Props) {
  const mapObjects = useFragmentData(
    graphql`
      fragment MapObjectOverlayBase_mapObjects on MapObject @relay(plural: true) {
        id
        mapObjectType
        ...getMapObjectPosition_mapObject @relay(mask: false)
        mrlGym {
          chat {
            members {
              id
            }
          }
          beacons {
            id
          }
          raid {
            startTime
            hatchTime
            endTime
            eggImageUrl
            bossImageUrl
          }
        }
        mrlRoute {
          startPoi {
            fortId
            imageUrl
            location {
              latitude
              longitude
            }
          }
          endPoi {
            fortId
            imageUrl
            location {
              latitude
              longitude
            }
          }
        }
        post {
          photoUrls
        }
        event {
          eventTime
          eventEndTime
          badgeGrants
        }
        club {
          badgeGrants
        }
        grhGatheringPoint {
          areaType
          location {
            latitude
            longitude
          }
          bellmoot {
            startTime
            endTime
            monsters {
              iconUrl
              rating
            }
          }
        }
        grhArea {
          s2CellId
          areaType
        }
        popularPlayArea {
          polygon {
            latitude
            longitude
          }
        }
        popularRaidArea {
          polygon {
            latitude
            longitude
          }
        }
      }
    `,
    props.mapObjects,
  )
  const { map, addTapListener } = useMapInstance()
  const [overlay, setOverlay] = useState<DeckOverlay>()
  const isExperimentEnabled = useIsExperimentEnabled('webglMap')
  const [now, setNow] = useState(Date.now)
  const icons = useRecycled(
    useMemo(
      () =>
        createOverlayIcons(mapObjects, {
          clustersVisible,
          useSingleColorForGymDots,
          hasIcons: isExperimentEnabled,
          now,
        }),
      [clustersVisible, mapObjects, useSingleColorForGymDots, isExperimentEnabled, now],
    ),
  )
  const routes = useRecycled(
    useMemo(
      () => selectRoute(icons.routes, mapObjects, selectedMapObjectId),
      [icons.routes, mapObjects, selectedMapObjectId],
    ),
  )
  const content = useMemo(
    () => ({ border: border ?? NO_BORDER, ...icons, ...routes, selectedMapObjectId }),
    [border, icons, routes, selectedMapObjectId],
  )
  const [isNeeded, setIsNeeded] = useState(false)
  if (!isNeeded && hasAnything(content)) setIsNeeded(true)
  const nextChange = useMemo(() => findNextChange(mapObjects, now), [mapObjects, now])
  const changeLooks = useCallback(() => setNow(Math.max(Date.now(), nextChange ?? 0)), [nextChange])

  useEffect(() => {
    if (!map || !isNeeded) return
    let isGone = false
    let added: DeckOverlay | undefined
    const add = async () => {
      const addOverlay = await loadOverlay(map.getProvider())
      if (isGone) return
      added?.remove()
      added = addOverlay(map)
      setOverlay(added)
    }
    const addSafely = () =>
      add().catch((error) => logError('MapObjectDeckOverlay.add', 'add', 'MapObjectDeckOverlay', error))
    addSafely()
    // The browser can drop the WebGL context. The map redraws itself when it is back, but the layers have to be added
    // again.
    const div = map.getDiv()
    for (const event of CONTEXT_EVENTS) div.addEventListener(event, addSafely, true)
    return () => {
      isGone = true
      for (const event of CONTEXT_EVENTS) div.removeEventListener(event, addSafely, true)
      added?.remove()
      setOverlay(undefined)
    }
  }, [map, isNeeded])

  useEffect(() => overlay?.draw(content), [overlay, content])

  const findTapped = useEffectEvent((place: LatLng) => {
    if (!map || !onClick) return false
    const { gatheringPoints, dots, gyms, posts } = icons
    const drawn = [gatheringPoints, dots, gyms, posts, routes.routes].flat()
    const tapped = findTappedIcon(place, map.getZoom(), drawn)
    if (!tapped) return false
    onClick(tapped.mapObjectId, tapped.groupedIds)
    return true
  })
  useEffect(() => addTapListener((place) => findTapped(place)), [addTapListener])
  return nextChange && <RefreshAt key={nextChange} refreshAt={nextChange} onFinished={changeLooks} />
}
