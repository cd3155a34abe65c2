import { partition } from 'es-toolkit'
import type { FindFriendsFragment_query$data } from '@/__generated__/FindFriendsFragment_query.graphql'
import type { usePersonName } from '@/ui/people/usePersonName'

/** In the usernames of accounts that nobody has claimed yet. */
const UNCLAIMED_USERNAME_SUFFIX = '||unclaimed'

interface Options {
  /** The person and their friends. */
  hiddenIds: readonly (string | undefined)[]
  searchStr: string
  getName: ReturnType<typeof usePersonName>
}

/** The people whom the person can invite. Exact matches of a name, or of a username after an "@", come first. */
export function toFindFriendsResults(
  users: FindFriendsFragment_query$data['users'],
  { hiddenIds, searchStr, getName }: Options,
) {
  const results = users
    .filter(({ id, username }) => !username?.includes(UNCLAIMED_USERNAME_SUFFIX) && !hiddenIds.includes(id))
    .map((user) => ({ ...user, name: getName(user), details: user.username && `@${user.username}` }))
  return partition(results, ({ name, details }) => [name, details].includes(searchStr)).flat()
}
