import type { Layer } from '@deck.gl/core'
import gatheringPoint from '../atlases/grh-gathering-point.png?url&no-inline'
import star from '../atlases/grh-monster-rating-star.png?url&no-inline'
import {
  GRH_GATHERING_POINT_ICON_MAPPING,
  GRH_RATING_STAR_ICON_MAPPING,
} from '../atlases/MapIconAtlasMappings'
import { getIconLayerProps, isSelected } from '../iconLook'
import { CustomIconLayer } from '../layers/CustomIconLayer'
import type { GatheringPointIcon } from './createGatheringPointIcons'
import type { RatingStar } from './createRatingStars'

/** The gathering points, above them the monsters that are there, and above those their stars. */
export const createGatheringPointLayers = (
  points: readonly GatheringPointIcon[],
  stars: readonly RatingStar[],
  selectedId?: string,
): Layer[] => [
  new CustomIconLayer<GatheringPointIcon>({
    ...getIconLayerProps(selectedId),
    id: 'map-grh-gathering-point-base-layer',
    data: points,
    iconAtlas: gatheringPoint,
    iconMapping: GRH_GATHERING_POINT_ICON_MAPPING,
    getIcon: (point: GatheringPointIcon) => `${point.icon}${isSelected(point, selectedId) ? 'Selected' : ''}`,
    getSize: 48,
    updateTriggers: { getDepth: selectedId, getIcon: selectedId },
  }),
  new CustomIconLayer<GatheringPointIcon>({
    ...getIconLayerProps(selectedId),
    id: 'map-grh-bellmoot-monster-icon-layer',
    data: points.filter(({ monster }) => monster?.iconUrl),
    getIcon: ({ monster }: GatheringPointIcon) => ({ url: monster!.iconUrl!, width: 56, height: 60 }),
    getSize: 16,
  }),
  new CustomIconLayer<RatingStar>({
    ...getIconLayerProps(selectedId),
    id: 'map-grh-bellmoot-monster-rating-star-layer',
    data: stars,
    iconAtlas: star,
    iconMapping: GRH_RATING_STAR_ICON_MAPPING,
    getIcon: ({ icon }: RatingStar) => icon,
    getPixelOffset: ({ offset }) => offset,
    getSize: 10,
  }),
]
