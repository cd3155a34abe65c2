import { useMemo } from 'react'
import { graphql } from 'react-relay'
import type { PublicClusterMapLayer_mapObjects$key } from '@/__generated__/PublicClusterMapLayer_mapObjects.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useDeckOverlay } from '@/map/engine/overlay/useDeckOverlay'
import { useIconTaps } from '@/map/engine/overlay/useIconTaps'
import { createPublicDots } from './createPublicDots'

const loadDrawing = () => import('./startDrawingDots').then(({ startDrawingDots }) => startDrawingDots)

interface Props {
  mapObjects: PublicClusterMapLayer_mapObjects$key
  selectedMapObjectId?: string
  onClick: (mapObjectId: string) => void
}

/** Draws a dot for each meetup and park. */
export function PublicClusterMapLayer({ selectedMapObjectId, onClick, ...props }: Props) {
  const mapObjects = useFragmentData(
    graphql`
      fragment PublicClusterMapLayer_mapObjects on PublicMapObject @relay(plural: true) {
        id
        mapObjectType
        event {
          badgeGrants
          mapObjectLocation {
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
      }
    `,
    props.mapObjects,
  )
  const dots = useMemo(() => createPublicDots(mapObjects), [mapObjects])
  const content = useMemo(() => ({ ...dots, selectedMapObjectId }), [dots, selectedMapObjectId])
  // Those on top come first: if there are several at one place, people tap the one they see.
  const drawn = [dots.clEvents, dots.caEvents, dots.parks].flat()
  useDeckOverlay({ content, isEmpty: !drawn.length, loadDrawing })
  useIconTaps(
    () => drawn,
    ({ mapObjectId }) => onClick(mapObjectId),
  )
  return null
}
