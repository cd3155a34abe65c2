/** From where a channel has its map objects, and of which kinds. */
export interface ChannelSource {
  readonly name: string
  readonly dropTypes?: readonly string[] | null
}

/** Keeps of each source the kinds that pass. One that has none left stays, and is asked for nothing. */
export const keepKinds = (sources: readonly ChannelSource[], isKept: (kind: string) => boolean) =>
  sources.map(({ name, dropTypes }) => ({ name, dropTypes: (dropTypes ?? []).filter(isKept) }))
