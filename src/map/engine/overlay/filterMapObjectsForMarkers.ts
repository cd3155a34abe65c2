const DRAWN_KINDS = ['POST', 'MRL_GYM', 'MRL_ROUTE']

interface Item {
  readonly mapObjectType: string
}

/** Whether the overlay can draw this kind of object as an icon. */
export const isDrawnByDeckOverlay = ({ mapObjectType }: Item): boolean => DRAWN_KINDS.includes(mapObjectType)

/** The objects that need a marker, because the overlay doesn't draw them. */
export function filterMapObjectsForMarkers<MapObject extends Item>(
  mapObjects: readonly MapObject[],
  hasIcons: boolean,
  clustersVisible: boolean,
): readonly MapObject[] {
  if (clustersVisible) return []
  return hasIcons ? mapObjects.filter((mapObject) => !isDrawnByDeckOverlay(mapObject)) : mapObjects
}
