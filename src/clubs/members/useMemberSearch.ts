import { useRelayEnvironment } from 'react-relay'
import { useSearch } from '@/core/graphql/useSearch'
import { logError } from '@/core/reporting/logError'
import { isHidden } from './orderMembers'
import { searchUsersInClub } from './searchUsersInClub'

/** Finds members who can be invited, without blocked people. */
export function useMemberSearch(clubId: string) {
  const environment = useRelayEnvironment()
  return useSearch({
    async find(name, signal) {
      const members = await searchUsersInClub(environment, clubId, name, signal)
      return members
        .filter((member) => !isHidden(member))
        .map(({ id, displayName, avatarUrl, username }) => ({
          id,
          name: displayName ?? '',
          avatarUrl,
          username,
          details: username && `@${username}`,
        }))
    },
    report: (failure) =>
      logError('searchUserInClub', 'searchUsersInClubByName', 'ClubEventMemberPicker', failure),
  })
}
