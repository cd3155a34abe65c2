import type { FilterableMapObject } from '../FilterableMapObject'
import type { MapFilterChoices } from '../MapFilterChoices'

/** The props of a component that shows the choices within a filter. */
export interface FilterMenuProps<Type extends keyof MapFilterChoices> {
  /** The choices that are applied to the map. */
  applied: MapFilterChoices[Type]
  /** What is chosen in the menu, but not applied to the map yet. */
  draft: MapFilterChoices[Type]
  setDraft(draft: MapFilterChoices[Type]): void
  mapObjects: readonly FilterableMapObject[]
}
