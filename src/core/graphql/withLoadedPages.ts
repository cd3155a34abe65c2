import {
  type ConnectionMetadata,
  createOperationDescriptor,
  type Environment,
  type RequestDescriptor,
  type Variables,
} from 'relay-runtime'

/** The query's variables, with counts for all items that its lists have loaded: the response replaces the lists. */
export function withLoadedPages(environment: Environment, { node, variables }: RequestDescriptor): Variables {
  const lists = (node.params.metadata?.connection ?? []) as ConnectionMetadata[]
  if (!lists.length) return variables
  const { data } = environment.lookup(createOperationDescriptor(node, variables).fragment)
  const enlarged = { ...variables }
  for (const { count, path } of lists) {
    const list = (path ?? []).reduce<unknown>((value, key) => Object(value)[key], data)
    // A list of a fixed length has no variable for its count.
    if (count) enlarged[count] = Math.max(enlarged[count], Object(list).edges?.length ?? 0)
  }
  return enlarged
}
