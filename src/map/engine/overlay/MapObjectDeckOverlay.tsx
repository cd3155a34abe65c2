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
  /** Each object is a dot. Otherwise `filterMapObjectsForMarkers` tells which ones others draw. */
  clustersVisible: boolean
  selectedMapObjectId?: string
  useSingleColorForGymDots?: boolean
  border?: MapBorder
  /** A tap on what stands for an object, or for all of several routes. */
  onClick?: (mapObjectId: string, groupedIds?: string[]) => void
}

/** What a value has in common with the former one stays the same: it costs the graphics processor nothing. */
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
 * Draws what the graphics processor draws best: very many objects, areas and ways. Its code and its canvas come with the
 * first of them.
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
    // The graphics processor may forget everything. The map then draws itself anew, but not the layers.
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
