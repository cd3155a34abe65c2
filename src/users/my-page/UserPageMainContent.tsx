import people from 'ionicons/svg/people.svg?raw'
import personAdd from 'ionicons/svg/person-add.svg?raw'
import { graphql } from 'react-relay'
import type { UserPageMainContent_me$key } from '@/__generated__/UserPageMainContent_me.graphql'
import { JS_VERSION } from '@/core/config/build'
import { useVersionInfo } from '@/core/device/VersionInfoContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useRefreshOnReturn } from '@/core/graphql/useRefreshOnReturn'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '@/ui/buttons/UIButton'
import { ProfileHeader } from '@/ui/people/ProfileHeader'
import { useUINav } from '@/ui/slides/UINavContext'
import { TestIds } from '@/ui/test-ids'
import { UIIcon } from '@/ui/text/UIIcon'
import { UIText } from '@/ui/text/UIText'
import { useFriendsList } from '../friends/useFriendsList'
import { useFriendUpdates } from '../friends/useFriendUpdates'
import GameProfilesList from '../game-profiles/GameProfilesList'
import { toGameProfileItems } from '../game-profiles/gameProfileItems'
import { useGameProfiles } from '../game-profiles/useGameProfiles'
import styles from './UserPageMainContent.module.css'
import { UserPageSlideId } from './UserPageSlideId'

interface Props {
  me: UserPageMainContent_me$key
}

/** The person's own profile: who they are, which games they play, and their friends. */
export default function UserPageMainContent(props: Props) {
  const { t } = useTranslation()
  const { appVersion } = useVersionInfo()
  const { showSlide } = useUINav()
  const me = useFragmentData(
    graphql`
      fragment UserPageMainContent_me on User {
        isSuperAdmin
        displayName
        username
        avatarUrl
        badges {
          badgeType
          alias
        }
        ...useGameProfiles_user
        ...useFriendsList_me
      }
    `,
    props.me,
  )
  const games = toGameProfileItems(useGameProfiles(me))
  const friends = useFriendsList(me)
  useFriendUpdates()
  useRefreshOnReturn()

  return (
    <div className={styles.person}>
      <ProfileHeader avatarUrl={me.avatarUrl} displayName={me.displayName} username={me.username} />
      {appVersion && (
        <UIText color="dark">{`v${appVersion}${me.isSuperAdmin ? `, JS: v${JS_VERSION}` : ''}`}</UIText>
      )}
      {games.length > 0 && <GameProfilesList userAppItems={games} badges={me.badges} />}
      <div className={styles.friends}>
        <UIButton
          color="secondary"
          expand="block"
          dataTestId={TestIds.FriendsButtonId}
          onClick={() => showSlide(UserPageSlideId.FRIENDS)}
        >
          {t('FRIENDS_COUNT', { count: friends.length })}
          <UIIcon slot="end" icon={people} size={18} />
        </UIButton>
        <UIButton
          color="secondary"
          fill="outline"
          expand="block"
          dataTestId={TestIds.AddFriendsButtonId}
          onClick={() => showSlide(UserPageSlideId.ADD_FRIENDS)}
        >
          <UIIcon slot="start" icon={personAdd} size={18} />
          {t('ADD_FRIENDS')}
        </UIButton>
      </div>
    </div>
  )
}
