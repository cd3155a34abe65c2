import { graphql } from 'react-relay'
import type { RaidMembers_mrlRaidLobbyMember$key } from '@/__generated__/RaidMembers_mrlRaidLobbyMember.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'

/** The players of a raid. The list stays as it was when it came, so that nobody moves under a finger. */
export function RaidMembers(props: { members: RaidMembers_mrlRaidLobbyMember$key }) {
  const members = useFragmentData(
    graphql`
      fragment RaidMembers_mrlRaidLobbyMember on MrlRaidLobbyMember @relay(plural: true) {
        userId
        user {
          id
          username
          displayName
          avatarUrl
        }
      }
    `,
    props.members,
  )
  return members.map(({ userId, user }) => <div key={userId}>{user.displayName}</div>)
}
