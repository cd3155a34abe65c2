import { useCallback, useEffect, useMemo, useRef, useState } from 'react'
import { graphql } from 'react-relay'
import { recycleNodesInto } from 'relay-runtime'
import type { MapObjectOverlayBase_mapObjects$key } from '@/__generated__/MapObjectOverlayBase_mapObjects.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useIsExperimentEnabled } from '@/core/storage/useIsExperimentEnabled'
import { getBackendNow } from '@/core/time/getBackendNow'
import { RefreshAt } from '@/core/time/RefreshAt'
import { toDeviceTime } from '@/core/time/toDeviceTime'
import type { MapBorder } from './createBorderLayer'
import { createOverlayIcons } from './createOverlayIcons'
import { findNextChange } from './findNextChange'
import { selectRoute } from './routes/selectRoute'
import type { OverlayContent } from './startDrawing'
import { useDeckOverlay } from './useDeckOverlay'
import { useIconTaps } from './useIconTaps'

const NO_BORDER: MapBorder = { corners: [] }

const loadDrawing = () => import('./startDrawing').then(({ startDrawing }) => startDrawing)

interface Props {
  mapObjects: MapObjectOverlayBase_mapObjects$key
  /** Draws each object as a dot. If false, the objects that `filterMapObjectsForMarkers` returns need markers. */
  clustersVisible: boolean
  selectedMapObjectId?: string
  useSingleColorForGymDots?: boolean
  border?: MapBorder
  /** A tap on the icon of an object, or of several routes that start at the same stop. */
  onClick?: (mapObjectId: string, groupedIds?: string[]) => void
  /** Called once new objects are on the screen. */
  onDrawn?: () => void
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

/** Draws those objects on the app's maps that have no markers: dots, icons, areas and outlines. */
export function MapObjectDeckOverlay({
  clustersVisible,
  selectedMapObjectId,
  useSingleColorForGymDots,
  border,
  onClick,
  onDrawn,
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
  const isExperimentEnabled = useIsExperimentEnabled('webglMap')
  const [changedAt, setChangedAt] = useState(0)
  // biome-ignore lint/correctness/useExhaustiveDependencies: new objects are drawn as they are at that moment
  const now = useMemo(() => Math.max(getBackendNow(), changedAt), [mapObjects, changedAt])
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
  const nextChange = useMemo(() => findNextChange(mapObjects, now), [mapObjects, now])
  const changeLooks = useCallback(() => setChangedAt(nextChange!), [nextChange])

  useDeckOverlay({ content, isEmpty: !hasAnything(content), loadDrawing, onDrawn })
  useIconTaps(
    // In the opposite order to that in which they are drawn.
    () => [icons.gatheringPoints, icons.dots, icons.gyms, icons.posts, routes.routes].flat().toReversed(),
    onClick && (({ mapObjectId, groupedIds }) => onClick(mapObjectId, groupedIds)),
  )
  return (
    nextChange && <RefreshAt key={nextChange} refreshAt={toDeviceTime(nextChange)} onFinished={changeLooks} />
  )
}
