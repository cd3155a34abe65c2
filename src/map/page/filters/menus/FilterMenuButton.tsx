import type { FilterableMapObject } from '../FilterableMapObject'

interface Props {
  /** What the map has found last: the bosses to choose from are among them. */
  mapObjects: readonly FilterableMapObject[]
}

/** Opens the choices within the selected filter, and says how many are made. Not every filter has some. */
export const FilterMenuButton = (_props: Props) => null
