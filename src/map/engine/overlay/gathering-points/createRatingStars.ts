import { getMonsterStars } from '@/raids/rules/getMonsterStars'
import type { GRH_RATING_STAR_ICON_MAPPING } from '../atlases/MapIconAtlasMappings'
import type { StackedIcon } from '../MapIcon'
import type { GatheringPointIcon } from './createGatheringPointIcons'

export interface RatingStar extends StackedIcon {
  icon: keyof typeof GRH_RATING_STAR_ICON_MAPPING
  /** From the place, in pixels: to the right and down. */
  offset: [x: number, y: number]
}

const GAP = 3

/** How strong the monsters are: a row of stars above each. */
export const createRatingStars = (points: readonly GatheringPointIcon[]): RatingStar[] =>
  points.flatMap(({ monster, mapObjectId, position, depth }) => {
    const { count, isHard } = getMonsterStars(monster?.rating ?? 0)
    return Array.from({ length: count }, (_, index) => ({
      mapObjectId,
      position,
      depth,
      icon: isHard ? 'grhMonsterRatingStar02' : 'grhMonsterRatingStar01',
      offset: [GAP * (index - (count - 1) / 2), -8],
    }))
  })
