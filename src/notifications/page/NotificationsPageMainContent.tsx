import notifications from 'ionicons/svg/notifications.svg?raw'
import notificationsOutline from 'ionicons/svg/notifications-outline.svg?raw'
import { graphql } from 'react-relay'
import type { NotificationsPageMainContent_me$key } from '@/__generated__/NotificationsPageMainContent_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { PictureNote } from '@/ui/pages/PictureNote'
import { UIIcon } from '@/ui/text/UIIcon'

interface Props {
  me: NotificationsPageMainContent_me$key
}

/** Says whether there is something new. */
export default function NotificationsPageMainContent({ me }: Props) {
  const { t } = useTranslation()
  const { hasUnreadNotifications } = useFragmentData(
    graphql`
      fragment NotificationsPageMainContent_me on User {
        hasUnreadNotifications
      }
    `,
    me,
  )
  return hasUnreadNotifications ? (
    <PictureNote picture={<UIIcon icon={notifications} size={40} color="primary" />}>
      {t('THERE_ARE_NEW_NOTIFICATIONS')}
    </PictureNote>
  ) : (
    <PictureNote picture={<UIIcon icon={notificationsOutline} size={40} color="dark" />}>
      {t('THERE_ARE_NO_NEW_NOTIFICATIONS')}
    </PictureNote>
  )
}
