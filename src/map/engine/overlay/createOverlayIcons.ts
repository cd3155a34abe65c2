import { groupBy } from 'es-toolkit'
import { createPopularAreas } from './areas/createPopularAreas'
import { createClusterDots } from './createClusterDots'
import { createGatheringPointIcons } from './gathering-points/createGatheringPointIcons'
import { createRatingStars } from './gathering-points/createRatingStars'
import type { OverlayMapObject } from './getMapObjectPosition'
import { createGymIcons } from './gyms/createGymIcons'
import { createPostIcons } from './posts/createPostIcons'
import { createRouteBadges } from './routes/createRouteBadges'

interface Look {
  /** Draws each object as a dot. */
  clustersVisible: boolean
  useSingleColorForGymDots?: boolean
  /** Draws gyms, posts and routes as icons while they are not dots. If false, they have markers. */
  hasIcons: boolean
  now: number
}

export type OverlayIcons = ReturnType<typeof createOverlayIcons>

/** What the overlay draws for each kind of object. */
export function createOverlayIcons(mapObjects: readonly OverlayMapObject[], look: Look) {
  const kinds = groupBy(mapObjects, ({ mapObjectType }) => mapObjectType)
  const find = (kind: string) => kinds[kind] ?? []
  const findDetailed = (kind: string) => (look.hasIcons && !look.clustersVisible ? find(kind) : [])
  const gatheringPoints = createGatheringPointIcons(find('GRH_GATHERING_POINT'), look.now)
  return {
    habitats: find('GRH_AREA').map(({ grhArea }) => ({
      cellToken: grhArea?.s2CellId ?? '',
      area: grhArea?.areaType ?? '',
    })),
    popularAreas: createPopularAreas([...find('POPULAR_PLAY_AREA'), ...find('POPULAR_RAID_AREA')]),
    gatheringPoints,
    stars: createRatingStars(gatheringPoints),
    dots: look.clustersVisible ? createClusterDots(mapObjects, look.now, look.useSingleColorForGymDots) : [],
    gyms: createGymIcons(findDetailed('MRL_GYM'), look.now),
    posts: createPostIcons(findDetailed('POST')),
    routes: createRouteBadges(findDetailed('MRL_ROUTE')),
  }
}
