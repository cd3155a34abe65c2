import type { GRH_RATING_STAR_ICON_MAPPING } from '../atlases/MapIconAtlasMappings'
import type { StackedIcon } from '../MapIcon'
import type { GatheringPointIcon } from './createGatheringPointIcons'

export interface RatingStar extends StackedIcon {
  icon: keyof typeof GRH_RATING_STAR_ICON_MAPPING
  /** From the place, in pixels: to the right and down. */
  offset: [x: number, y: number]
}

/** Monsters above it have stars of the second kind. */
const MOST_USUAL_STARS = 5

const GAP = 3

/** How strong the monsters are: a row of stars above each. */
export const createRatingStars = (points: readonly GatheringPointIcon[]): RatingStar[] =>
  points.flatMap(({ monster, mapObjectId, position, depth }) => {
    const rating = monster?.rating ?? 0
    const isStrong = rating > MOST_USUAL_STARS
    const count = isStrong ? rating - MOST_USUAL_STARS : rating
    return Array.from({ length: count }, (_, index) => ({
      mapObjectId,
      position,
      depth,
      icon: isStrong ? 'grhMonsterRatingStar02' : 'grhMonsterRatingStar01',
      offset: [GAP * (index - (count - 1) / 2), -8],
    }))
  })
