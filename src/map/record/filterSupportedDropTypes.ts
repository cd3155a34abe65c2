import { MapObjectType } from './MapObjectType'

interface Source {
  readonly dropTypes?: readonly string[] | null
}

const KNOWN: readonly string[] = Object.values(MapObjectType)

/** Leaves out the kinds of map objects that this app doesn't know yet. */
export const filterSupportedDropTypes = <Item extends Source>(sources: readonly Item[]) =>
  sources.map((source) => ({
    ...source,
    dropTypes: (source.dropTypes ?? []).filter((type) => KNOWN.includes(type)),
  }))
