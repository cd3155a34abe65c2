/** A source of a channel's map objects, and the kinds of objects that it has. */
export interface ChannelSource {
  readonly name: string
  readonly dropTypes?: readonly string[] | null
}

/** Keeps the kinds of each source that pass. A source without any left stays in the list, with no kinds. */
export const keepKinds = (sources: readonly ChannelSource[], isKept: (kind: string) => boolean) =>
  sources.map(({ name, dropTypes }) => ({ name, dropTypes: (dropTypes ?? []).filter(isKept) }))
