import type { IconFrame } from '../layers/IconFrame'

/** How far around an icon its outline can reach, in pixels of the picture. */
export const OUTLINE_SIZE = 16

/** The positions of the icons in a picture where all have the same size, row by row. */
const layOut = <Name extends string>(rows: readonly (readonly Name[])[], side = 128, anchorY = side / 2) =>
  Object.fromEntries(
    rows.flatMap((row, y) =>
      row.map((name, x) => [name, { x: x * side, y: y * side, width: side, height: side, anchorY }]),
    ),
  ) as Record<Name, IconFrame>

export const GYM_ICON_MAPPING = layOut([['gym', 'gymRaid']])

export const ROUTE_ICON_MAPPING = layOut([
  ['route', 'routeOfficial'],
  ['routeFlagBlue', 'routeFlagRed'],
])

/** The anchor is the tip of the pin. */
export const POST_BACKGROUND_ICON_MAPPING = layOut([['neutral', 'selected']], 128, 90)

export const GRH_GATHERING_POINT_ICON_MAPPING = layOut([
  [
    'grhGatheringPointBoneFar',
    'grhGatheringPointBoneFarSelected',
    'grhGatheringPointOreFar',
    'grhGatheringPointOreFarSelected',
  ],
  [
    'grhGatheringPointPlantFar',
    'grhGatheringPointPlantFarSelected',
    'grhGatheringPointHatFarShadow',
    'grhGatheringPointHatFarShadowSelected',
  ],
  ['grhGatheringPointHatFarEmptyShadow', 'grhGatheringPointHatFarEmptyShadowSelected'],
])

export const GRH_RATING_STAR_ICON_MAPPING = layOut([['grhMonsterRatingStar01', 'grhMonsterRatingStar02']], 72)
