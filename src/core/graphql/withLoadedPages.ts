import {
  type ConnectionMetadata,
  createOperationDescriptor,
  type Environment,
  type RequestDescriptor,
  type Variables,
} from 'relay-runtime'

/** Without it, an item that is new at the top of a list would push the last one off its end. */
const ROOM_FOR_NEW_ITEMS = 10

/**
 * The query's variables, with counts for everything its lists have loaded: the response replaces the lists. With
 * `withNext`, it also brings their next page.
 */
export function withLoadedPages(
  environment: Environment,
  { node, variables }: RequestDescriptor,
  withNext = false,
): Variables {
  const lists = (node.params.metadata?.connection ?? []) as ConnectionMetadata[]
  if (!lists.length) return variables
  const { data } = environment.lookup(createOperationDescriptor(node, variables).fragment)
  const enlarged = { ...variables }
  for (const { count, path } of lists) {
    const list = (path ?? []).reduce<unknown>((value, key) => Object(value)[key], data)
    const { edges = [], pageInfo } = Object(list)
    const room = pageInfo?.hasNextPage === false ? ROOM_FOR_NEW_ITEMS : 0
    // A list of a fixed length has no variable for its count.
    if (count) enlarged[count] = Math.max(enlarged[count], edges.length + (withNext ? enlarged[count] : room))
  }
  return enlarged
}
