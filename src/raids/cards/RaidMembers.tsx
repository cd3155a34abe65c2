import { useState } from 'react'
import { graphql } from 'react-relay'
import type { RaidMembers_mrlRaidLobbyMember$key } from '@/__generated__/RaidMembers_mrlRaidLobbyMember.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { UIAvatar } from '@/ui/people/UIAvatar'
import { UIText } from '@/ui/text/UIText'
import styles from './RaidMembers.module.css'

/** The players of a raid. The list stays as it first appeared, so that nobody moves under a finger. */
export function RaidMembers(props: { members: RaidMembers_mrlRaidLobbyMember$key }) {
  const latest = useFragmentData(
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
  const [members] = useState(latest)
  return (
    <ul className={styles.members}>
      {members.map(({ userId, user: { username, displayName, avatarUrl } }) => (
        <li key={userId} className={styles.member}>
          <UIAvatar allowRandomBgColor avatarUrl={avatarUrl} name={displayName || username} size={48} />
          <UIText
            variant="subtitle2"
            weight="bold"
            color="dark"
            textOverflow="ellipsis"
            className={styles.name}
          >
            {displayName}
          </UIText>
          <UIText variant="caption" color="medium" textOverflow="ellipsis">
            {username && `@${username}`}
          </UIText>
        </li>
      ))}
    </ul>
  )
}
