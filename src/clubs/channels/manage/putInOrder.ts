import { sortBy } from 'es-toolkit'

/** Returns the items with those of `ids` in the order of `ids`. All others keep their places. */
export function putInOrder<Item extends object>(
  items: readonly Item[],
  ids: readonly string[],
  getId: (item: Item) => string,
): Item[] {
  const places = new Map(ids.map((id, place) => [id, place]))
  const isOrdered = (item: Item) => places.has(getId(item))
  const ordered = sortBy(items.filter(isOrdered), [(item) => places.get(getId(item))]).values()
  return items.map((item) => (isOrdered(item) ? ordered.next().value! : item))
}
