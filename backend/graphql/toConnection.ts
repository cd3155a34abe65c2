import { Refusal } from './Refusal'

interface Page {
  first: number
  /** The cursor of the last item that the caller has. */
  after?: string | null
}

/** One page of a list as a connection. An item's cursor is its id. */
export function toConnection<Item extends { id: string }>(items: readonly Item[], { first, after }: Page) {
  if (first < 0) throw new Refusal('A page of a list has no less than 0 items')
  const start = after ? items.findIndex(({ id }) => id === after) + 1 : 0
  const end = start + first
  const edges = items.slice(start, end).map((node) => ({ node, cursor: node.id }))
  return {
    edges,
    pageInfo: {
      hasPreviousPage: start > 0,
      startCursor: edges[0]?.cursor,
      hasNextPage: end < items.length,
      endCursor: edges.at(-1)?.cursor,
    },
  }
}
