import { type ChannelSource, keepKinds } from './keepKinds'
import { MapObjectType } from './MapObjectType'

const KNOWN: readonly string[] = Object.values(MapObjectType)

/** Leaves out the kinds of map objects that this app doesn't know yet. */
export const filterSupportedDropTypes = (sources: readonly ChannelSource[]) =>
  keepKinds(sources, (kind) => KNOWN.includes(kind))
