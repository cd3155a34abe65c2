import { type GymRaidPhase, getGymRaidPhase } from '@/raids/rules/getGymRaidPhase'
import { getMapObjectPosition, type OverlayMapObject } from '../getMapObjectPosition'
import { getDepth, type StackedIcon } from '../MapIcon'

export interface GymIcon extends StackedIcon {
  icon: 'gym' | 'gymRaid'
  /** The egg or the creature that is there, with its size in pixels. */
  picture: { url: string; size: number } | null
  isFlaring: boolean
}

const PICTURES: Partial<Record<GymRaidPhase, { field: 'eggImageUrl' | 'bossImageUrl'; size: number }>> = {
  'raid-egg': { field: 'eggImageUrl', size: 17 },
  'raid-boss': { field: 'bossImageUrl', size: 23 },
}

export const createGymIcons = (mapObjects: readonly OverlayMapObject[], now: number): GymIcon[] =>
  mapObjects.flatMap((mapObject, index) => {
    const position = getMapObjectPosition(mapObject)
    const { id, mrlGym } = mapObject
    if (!mrlGym || !position) return []
    const { raid, beacons } = mrlGym
    const picture = PICTURES[getGymRaidPhase(raid, now)]
    const url = picture && raid?.[picture.field]
    return {
      mapObjectId: id,
      position,
      depth: getDepth(index, mapObjects.length),
      icon: raid ? 'gymRaid' : 'gym',
      picture: url ? { url, size: picture.size } : null,
      isFlaring: beacons.length > 0,
    }
  })
