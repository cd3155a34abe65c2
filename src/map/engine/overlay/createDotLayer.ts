import { IconLayer } from '@deck.gl/layers'
import { DOT_SQUARE } from './atlases/layOutDots'
import type { IconFrame } from './layers/IconFrame'
import type { MapIcon } from './MapIcon'

export interface Dot extends MapIcon {
  /** The name of a frame in the picture. */
  icon: string
}

interface Options {
  id: string
  dots: readonly Dot[]
  /** The address of the picture with all dots. Beside each dot is the one that shows when it is selected. */
  picture: string
  frames: Record<string, IconFrame>
  /** How wide the square of a dot is on the screen, in pixels. */
  size: number
  selectedMapObjectId?: string
}

/** One dot for each object, for a map that is zoomed out. */
export function createDotLayer({ id, dots, picture, frames, size, selectedMapObjectId = '' }: Options) {
  const getIcon = ({ icon, mapObjectId }: Dot) => (mapObjectId === selectedMapObjectId ? `${icon}On` : icon)
  return new IconLayer<Dot>({
    id,
    data: dots,
    iconAtlas: picture,
    iconMapping: frames,
    getIcon,
    getPosition: ({ position: { lat, lng } }) => [lng, lat],
    getSize: (dot) => (size * frames[getIcon(dot)]!.height) / DOT_SQUARE,
    updateTriggers: { getIcon: selectedMapObjectId, getSize: selectedMapObjectId },
  })
}
