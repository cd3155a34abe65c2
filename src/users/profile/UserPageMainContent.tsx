import settings from 'ionicons/svg/settings-outline.svg?raw'
import { graphql } from 'react-relay'
import type { UserPageMainContent_me$key } from '@/__generated__/UserPageMainContent_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { LEAVE_BY_STEP_BACK } from '@/core/navigation/LEAVE_BY_STEP_BACK'
import { UserRoutes } from '@/core/navigation/routes/routePatterns'
import { useNavigate } from '@/core/navigation/useNavigate'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { HeaderEnd } from '@/ui/pages/HeaderEnd'
import { ProfileHeader } from '@/ui/people/ProfileHeader'
import { TestIds } from '@/ui/test-ids'
import styles from './UserPageMainContent.module.css'

interface Props {
  me: UserPageMainContent_me$key
}

/** The person's own profile. */
export default function UserPageMainContent({ me }: Props) {
  const { t } = useTranslation()
  const navigate = useNavigate()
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
    <>
      <HeaderEnd>
        <UIIconButton
          icon={settings}
          size={22}
          color="dark"
          aria-label={t('SETTINGS')}
          className={styles.settings}
          dataTestId={TestIds.ProfileSettingsBtnId}
          onClick={() => navigate(UserRoutes.settings, { state: LEAVE_BY_STEP_BACK })}
        />
      </HeaderEnd>
      <div className={styles.person}>
        <ProfileHeader avatarUrl={avatarUrl} displayName={displayName} username={username} />
      </div>
    </>
  )
}
