import type { Layer } from '@deck.gl/core'
import { prefersReducedMotion } from '@/ui/motion/motion'
import { createAreaLayers } from './areas/createAreaLayers'
import { createBorderLayer, type MapBorder } from './createBorderLayer'
import { createClusterLayer } from './createClusterLayer'
import type { OverlayIcons } from './createOverlayIcons'
import type { StartDrawing } from './DeckOverlay'
import { createGatheringPointLayers } from './gathering-points/createGatheringPointLayers'
import { createFlareLayer, getPulse } from './gyms/createFlareLayer'
import { createGymLayers } from './gyms/createGymLayers'
import { createPostLayers } from './posts/createPostLayers'
import { createRouteLayers } from './routes/createRouteLayers'
import type { RouteFlag } from './routes/selectRoute'

export interface OverlayContent extends OverlayIcons {
  border: MapBorder
  /** At the start and the end of the selected route. */
  flags: RouteFlag[]
  selectedMapObjectId?: string
}

/**
 * Draws the objects of the app's maps, and animates the rings around flares. A layer of icons is created with its first
 * icon and then kept, even while it is empty: creating one takes long.
 */
export const startDrawing: StartDrawing<OverlayContent> = (map, show) => {
  let pulsing: ReturnType<typeof createFlareLayer> | undefined
  const begun = new Set<string>()
  const createFor = (kind: string, icons: readonly unknown[], create: () => Layer | Layer[]) => {
    if (icons.length) begun.add(kind)
    return begun.has(kind) ? create() : []
  }
  const draw = ({ selectedMapObjectId: selectedId, ...content }: OverlayContent) => {
    const { gatheringPoints, stars, dots, gyms, posts, routes, flags } = content
    const flaring = gyms.filter(({ isFlaring }) => isFlaring)
    const flares = createFlareLayer(flaring, selectedId)
    show(
      [
        createAreaLayers(content.habitats, content.popularAreas),
        createBorderLayer(content.border),
        createFor('gatheringPoints', gatheringPoints, () =>
          createGatheringPointLayers(gatheringPoints, stars, selectedId),
        ),
        createFor('dots', dots, () => createClusterLayer(dots, selectedId)),
        createFor('gyms', gyms, () => createGymLayers(gyms, selectedId)),
        createFor('posts', posts, () => createPostLayers(posts, selectedId)),
        createFor('routes', routes, () => createRouteLayers(routes, flags, selectedId)),
        createFor('flares', flaring, () => flares),
      ].flat(),
    )
    pulsing = flaring.length && !prefersReducedMotion() ? flares : undefined
  }
  const animate = (time: number) => {
    // While the map moves, all layers are redrawn anyway: pulsing rings would redraw them a second time.
    if (!pulsing || 'isMoving' in map.getDiv().dataset) return
    pulsing.setAnimatableProps(getPulse(time))
    pulsing.setNeedsRedraw()
  }
  return { draw, animate }
}
