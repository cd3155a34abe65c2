import { toConnection } from '../graphql/toConnection'
import type { Person } from './people'

interface Page {
  first?: number | null
  after?: string | null
  filterByName?: string | null
}

/** The size of a page if the request doesn't give one. */
const FEW = 12

/** A page of people. `totalCount` counts all of them, even if the page is filtered by a name. */
export function toUserConnection(
  people: readonly Person[],
  { first, after, filterByName }: Page,
  totalCount = people.length,
) {
  const wanted = (filterByName ?? '').toLowerCase()
  const found = people.filter(({ displayName, username }) =>
    `${displayName} ${username}`.toLowerCase().includes(wanted),
  )
  return { totalCount, ...toConnection(found, { first: first ?? FEW, after }) }
}
