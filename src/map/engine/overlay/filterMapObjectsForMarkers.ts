const DRAWN_KINDS = ['POST', 'MRL_GYM', 'MRL_ROUTE']

interface Item {
  readonly mapObjectType: string
}

/** Whether the overlay has an icon for it, where it draws icons. */
export const isDrawnByDeckOverlay = ({ mapObjectType }: Item): boolean => DRAWN_KINDS.includes(mapObjectType)

/** What still needs a marker beside what the overlay draws. */
export function filterMapObjectsForMarkers<MapObject extends Item>(
  mapObjects: readonly MapObject[],
  hasIcons: boolean,
  clustersVisible: boolean,
): readonly MapObject[] {
  if (clustersVisible) return []
  return hasIcons ? mapObjects.filter((mapObject) => !isDrawnByDeckOverlay(mapObject)) : mapObjects
}
