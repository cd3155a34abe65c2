import { graphql } from 'react-relay'
import type { UserPageMainContent_me$key } from '@/__generated__/UserPageMainContent_me.graphql'
import { useAuthProvider } from '@/accounts/session/AuthContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { AppInterop } from '@/core/host/AppInterop'
import { isEmbedded } from '@/core/host/hostBridge'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { ProfileHeader } from '@/ui/people/ProfileHeader'
import { UIText } from '@/ui/text/UIText'
import styles from './UserPageMainContent.module.css'

interface Props {
  me: UserPageMainContent_me$key
}

/** The person's own profile. Sessions inside a game end with the game's own. */
export default function UserPageMainContent({ me }: Props) {
  const { t } = useTranslation()
  const { logout } = useAuthProvider()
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
    <div className={styles.profile}>
      <div className={styles.person}>
        <ProfileHeader avatarUrl={avatarUrl} displayName={displayName} username={username} />
      </div>
      {!isEmbedded && (
        <div className={styles.leave}>
          <UIAsyncButton color="light" expand="block" onClick={() => AppInterop.logout() && logout()}>
            <UIText weight="bold">{t('LOG_OUT')}</UIText>
          </UIAsyncButton>
        </div>
      )}
    </div>
  )
}
