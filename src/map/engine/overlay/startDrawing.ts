import type { Layer } from '@deck.gl/core'
import { isStill } from '@/ui/motion/motion'
import { createAreaLayers } from './areas/createAreaLayers'
import { createBorderLayer } from './createBorderLayer'
import { createClusterLayer } from './createClusterLayer'
import type { OverlayContent } from './DeckOverlay'
import { createGatheringPointLayers } from './gathering-points/createGatheringPointLayers'
import { createFlareLayer, getPulse } from './gyms/createFlareLayer'
import { createGymLayers } from './gyms/createGymLayers'
import { createPostLayers } from './posts/createPostLayers'
import { createRouteLayers } from './routes/createRouteLayers'

interface Drawing {
  draw(content: OverlayContent): void
  stop(): void
}

/** Turns what is on the map into layers, the later ones above, and lets the rings around flares pulse. */
export function startDrawing(show: (layers: Layer[]) => void): Drawing {
  let frame = 0
  const draw = ({ selectedMapObjectId: selectedId, ...content }: OverlayContent) => {
    cancelAnimationFrame(frame)
    const flares = createFlareLayer(content.gyms, selectedId)
    const pulse = (time: number) => {
      flares.setAnimatableProps(getPulse(time))
      flares.setNeedsRedraw()
      frame = requestAnimationFrame(pulse)
    }
    show([
      ...createAreaLayers(content.habitats, content.popularAreas),
      createBorderLayer(content.border),
      ...createGatheringPointLayers(content.gatheringPoints, content.stars, selectedId),
      createClusterLayer(content.dots, selectedId),
      ...createGymLayers(content.gyms, selectedId),
      ...createPostLayers(content.posts, selectedId),
      ...createRouteLayers(content.routes, content.flags, selectedId),
      flares,
    ])
    if (content.gyms.some(({ isFlaring }) => isFlaring) && !isStill()) pulse(performance.now())
  }
  return { draw, stop: () => cancelAnimationFrame(frame) }
}
