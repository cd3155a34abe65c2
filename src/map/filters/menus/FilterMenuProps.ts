import type { FilterableMapObject } from '../FilterableMapObject'
import type { MapFilterChoices } from '../MapFilterChoices'

/** What the choices within a filter are drawn from. */
export interface FilterMenuProps<Type extends keyof MapFilterChoices> {
  /** What the map is narrowed to. */
  applied: MapFilterChoices[Type]
  /** What is chosen in the menu, but not applied to the map yet. */
  draft: MapFilterChoices[Type]
  setDraft(draft: MapFilterChoices[Type]): void
  mapObjects: readonly FilterableMapObject[]
}
