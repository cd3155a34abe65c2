import type { PublicClusterMapLayer_mapObjects$data } from '@/__generated__/PublicClusterMapLayer_mapObjects.graphql'
import type { Dot } from '@/map/engine/overlay/createDotLayer'
import { MapObjectType } from '@/map/record/MapObjectType'
import { BadgeGrant } from '@/ui/badges/BadgeGrant'
import { getPublicMapObjectPosition } from '../getPublicMapObjectPosition'

type MapObject = PublicClusterMapLayer_mapObjects$data[number]

const isMarked = (grant: BadgeGrant) => (mapObject: MapObject) =>
  mapObject.mapObjectType === MapObjectType.CA_EVENT && Boolean(mapObject.event?.badgeGrants.includes(grant))

/** What the map shows from afar. If an ambassador is also a leader, their meetup has two dots on top of each other. */
export function createPublicDots(mapObjects: readonly MapObject[]) {
  const draw = (icon: string, isMeant: (mapObject: MapObject) => boolean): Dot[] =>
    mapObjects.filter(isMeant).flatMap((mapObject) => {
      const position = getPublicMapObjectPosition(mapObject)
      return position ? { mapObjectId: mapObject.id, position, icon } : []
    })
  return {
    parks: draw('park', ({ mapObjectType }) => mapObjectType === MapObjectType.PARK),
    caEvents: draw('caEvent', isMarked(BadgeGrant.MARKED_CA_EVENT)),
    clEvents: draw('clEvent', isMarked(BadgeGrant.MARKED_CL_EVENT)),
  }
}

export interface PublicDots extends ReturnType<typeof createPublicDots> {
  selectedMapObjectId?: string
}
