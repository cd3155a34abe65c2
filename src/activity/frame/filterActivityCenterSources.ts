interface Source {
  readonly name: string
  readonly dropTypes?: readonly string[] | null
}

const ACTIVITY_CENTER_DROP_TYPES = ['POST', 'EVENT', 'CA_EVENT', 'CLUB', 'MRL_ROUTE', 'MRL_POWERSPOT']

/** The channel's sources, reduced to the kinds that the list shows. A source without any of them stays, too. */
export const filterActivityCenterSources = (sources: readonly Source[]) =>
  sources.map(({ name, dropTypes }) => ({
    name,
    dropTypes: (dropTypes ?? []).filter((kind) => ACTIVITY_CENTER_DROP_TYPES.includes(kind)),
  }))
