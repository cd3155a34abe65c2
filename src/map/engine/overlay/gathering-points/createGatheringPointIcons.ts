import { toLatLng } from '@/core/geo/LatLng'
import { parseTimestampMs } from '@/core/time/parseTimestampMs'
import type { GRH_GATHERING_POINT_ICON_MAPPING } from '../atlases/MapIconAtlasMappings'
import type { OverlayMapObject } from '../getMapObjectPosition'
import { getDepth, type StackedIcon } from '../MapIcon'

export interface GatheringPointIcon extends StackedIcon {
  /** The icon while it is not selected. The name of the selected one ends in "Selected". */
  icon: keyof typeof GRH_GATHERING_POINT_ICON_MAPPING
  /** The monster that is there now. */
  monster: { iconUrl: string | null; rating: number } | null
}

type GatheringPoint = NonNullable<OverlayMapObject['grhGatheringPoint']>

const ICONS: Partial<Record<string, GatheringPointIcon['icon']>> = {
  DESERT: 'grhGatheringPointBoneFar',
  FOREST: 'grhGatheringPointPlantFar',
  SWAMP: 'grhGatheringPointOreFar',
}

const isBellmootActive = (bellmoot: GatheringPoint['bellmoot'], now: number): boolean =>
  Boolean(bellmoot) &&
  parseTimestampMs(bellmoot!.startTime) <= now &&
  now < parseTimestampMs(bellmoot!.endTime)

function findIcon(
  { areaType, bellmoot }: GatheringPoint,
  now: number,
): GatheringPointIcon['icon'] | undefined {
  if (!bellmoot) return ICONS[areaType]
  return isBellmootActive(bellmoot, now)
    ? 'grhGatheringPointHatFarEmptyShadow'
    : 'grhGatheringPointHatFarShadow'
}

export const createGatheringPointIcons = (
  mapObjects: readonly OverlayMapObject[],
  now: number,
): GatheringPointIcon[] =>
  mapObjects.flatMap(({ id, grhGatheringPoint: point }, index) => {
    const position = toLatLng(point?.location)
    const icon = point && findIcon(point, now)
    if (!position || !icon) return []
    const monster = isBellmootActive(point.bellmoot, now) && point.bellmoot?.monsters.at(-1)
    return {
      mapObjectId: id,
      position,
      depth: getDepth(index, mapObjects.length),
      icon,
      monster: monster ? { iconUrl: monster.iconUrl ?? null, rating: monster.rating } : null,
    }
  })
