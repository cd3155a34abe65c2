import { graphql } from 'react-relay'
import type { UserPageMainContent_me$key } from '@/__generated__/UserPageMainContent_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { ProfileHeader } from '@/ui/people/ProfileHeader'
import styles from './UserPageMainContent.module.css'

interface Props {
  me: UserPageMainContent_me$key
}

/** The person's own profile. */
export default function UserPageMainContent({ me }: Props) {
  const { displayName, username, avatarUrl } = useFragmentData(
    graphql`
      fragment UserPageMainContent_me on User {
        displayName
        username
        avatarUrl
      }
    `,
    me,
  )
  return (
    <div className={styles.person}>
      <ProfileHeader avatarUrl={avatarUrl} displayName={displayName} username={username} />
    </div>
  )
}
