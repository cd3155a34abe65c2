import { partition } from 'es-toolkit'
import { matchesSearch } from '@/core/text/matchesSearch'
import type { UserBadges } from '@/ui/badges/communityRoles'
import type { UserListUser } from '@/ui/people/UserList'
import type { usePersonName } from '@/ui/people/usePersonName'
import type { Friend } from './useFriendsList'

export interface FriendRow extends UserListUser {
  details: string
  badges: UserBadges
}

/** Rows for the friends whose names contain the text. Friends who don't use the app are shown by their usernames. */
export function toFriendRows(
  friends: readonly Friend[],
  search: string,
  getName: ReturnType<typeof usePersonName>,
): { onApp: FriendRow[]; notOnApp: FriendRow[] } {
  const term = search.trim()
  const select = (rows: FriendRow[]) =>
    rows.filter(({ name, details }) => matchesSearch(term, [name, details]))
  // Not everybody has chosen a username.
  const toRow = ({ userId, username, displayname, user }: Friend) => ({
    id: userId,
    name: getName({ username }) || displayname,
    details: username && `@${username}`,
    badges: user?.badges,
  })

  const [onApp, notOnApp] = partition(
    friends,
    ({ isQuillmar, hasQuillmarStandaloneAccess }) => isQuillmar && hasQuillmarStandaloneAccess,
  )
  return {
    onApp: select(
      onApp.map((friend) => ({
        ...toRow(friend),
        name: getName({ displayName: friend.displayname, username: friend.username }),
        avatarUrl: friend.avatarUrl,
      })),
    ),
    notOnApp: select(notOnApp.map(toRow)),
  }
}
