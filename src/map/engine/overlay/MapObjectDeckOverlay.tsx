import { minBy } from 'es-toolkit'
import { useEffect, useEffectEvent, useMemo, useState } from 'react'
import { graphql } from 'react-relay'
import type { MapObjectOverlayBase_mapObjects$key } from '@/__generated__/MapObjectOverlayBase_mapObjects.graphql'
import { toWorldPixel } from '@/core/geo/mercator'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { logError } from '@/core/reporting/logError'
import { useMapInstance } from '../MapInstanceContext'
import type { MapBorder } from './createBorderLayer'
import { type ClusterDot, createClusterDots } from './createClusterDots'
import { type DeckOverlay, loadOverlay } from './DeckOverlay'

/** How far from a dot's middle a finger may come down, in pixels. */
const TAP_RADIUS = 20

const NO_BORDER: MapBorder = { corners: [] }

const CONTEXT_EVENTS = ['webglcontextlost', 'webglcontextrestored']

interface Props {
  mapObjects: MapObjectOverlayBase_mapObjects$key
  /** Each object is a dot. Otherwise others draw them. */
  clustersVisible: boolean
  selectedMapObjectId?: string
  useSingleColorForGymDots?: boolean
  border?: MapBorder
  onClick?: (mapObjectId: string) => void
}

/** Draws what the graphics processor draws best: very many objects, areas and ways. */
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
        mrlGym {
          location {
            latitude
            longitude
          }
          chat {
            members {
              id
            }
          }
          beacons {
            id
          }
          raid {
            rating
          }
        }
        mrlRoute {
          startPoi {
            location {
              latitude
              longitude
            }
          }
        }
        post {
          location {
            latitude
            longitude
          }
        }
        event {
          location
          eventTime
          eventEndTime
          badgeGrants
        }
        club {
          location
          badgeGrants
        }
        webAR {
          location {
            latitude
            longitude
          }
        }
        generic {
          location {
            latitude
            longitude
          }
        }
        park {
          location {
            latitude
            longitude
          }
        }
        mrlPowerspot {
          location {
            latitude
            longitude
          }
        }
        mrlNimbraSocial {
          location {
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
  const dots = useMemo(
    () => (clustersVisible ? createClusterDots(mapObjects, useSingleColorForGymDots) : []),
    [clustersVisible, mapObjects, useSingleColorForGymDots],
  )

  useEffect(() => {
    if (!map) return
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
  }, [map])

  useEffect(() => {
    overlay?.draw({ border: border ?? NO_BORDER, dots, selectedMapObjectId })
  }, [overlay, border, dots, selectedMapObjectId])

  const findDot = useEffectEvent((place: ClusterDot['position']) => {
    if (!map || !onClick) return false
    const zoom = map.getZoom()
    const finger = toWorldPixel(place, zoom)
    const getDistance = ({ position }: ClusterDot) => {
      const { x, y } = toWorldPixel(position, zoom)
      return Math.hypot(x - finger.x, y - finger.y)
    }
    const dot = minBy(dots, getDistance)
    if (!dot || getDistance(dot) > TAP_RADIUS) return false
    onClick(dot.mapObjectId)
    return true
  })
  useEffect(() => addTapListener((place) => findDot(place)), [addTapListener])
  return null
}
