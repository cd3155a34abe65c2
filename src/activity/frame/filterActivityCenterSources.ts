interface Source {
  readonly name: string
  readonly dropTypes?: readonly string[] | null
}

const ACTIVITY_CENTER_DROP_TYPES = ['POST', 'EVENT', 'CA_EVENT', 'CLUB', 'MRL_ROUTE', 'MRL_POWERSPOT']

/** The channel's sources with the kinds of things that the list of activities shows. None is left out. */
export const filterActivityCenterSources = (sources: readonly Source[]) =>
  sources.map(({ name, dropTypes }) => ({
    name,
    dropTypes: (dropTypes ?? []).filter((kind) => ACTIVITY_CENTER_DROP_TYPES.includes(kind)),
  }))
