import type { Person } from '@/ui/people/PeopleContext'

interface FriendsListEntry {
  readonly userId: string
  readonly username: string
  readonly displayname: string
  readonly avatarUrl?: string | null
  readonly user?: Person | null
}

/** Converts an entry of a friends list into a `Person`, the form in which screens show people. */
export const toPerson = ({ userId, username, displayname, avatarUrl, user }: FriendsListEntry) => ({
  ...user,
  id: userId,
  username,
  displayName: displayname,
  avatarUrl,
})
