import dotsPicture from '@/map/engine/overlay/atlases/community-map-cluster-dots.png?url&no-inline'
import { PUBLIC_MAP_DOT_ICON_MAPPING } from '@/map/engine/overlay/atlases/PUBLIC_MAP_DOT_ICONS'
import { createDotLayer, type Dot } from '@/map/engine/overlay/createDotLayer'
import type { StartDrawing } from '@/map/engine/overlay/DeckOverlay'
import type { PublicDots } from './createPublicDots'

/** Draws the dots of parks below those of meetups, and those of leaders on top. */
export const startDrawingDots: StartDrawing<PublicDots> = (_map, show) => ({
  draw({ parks, caEvents, clEvents, selectedMapObjectId }) {
    const createLayer = (id: string, dots: readonly Dot[], size: number) =>
      createDotLayer({
        id,
        dots,
        picture: dotsPicture,
        frames: PUBLIC_MAP_DOT_ICON_MAPPING,
        size,
        selectedMapObjectId,
      })
    show([
      createLayer('map-cluster-park-layer', parks, 28),
      createLayer('map-cluster-ca-events-layer', caEvents, 36),
      createLayer('map-cluster-cl-events-layer', clEvents, 36),
    ])
  },
})
