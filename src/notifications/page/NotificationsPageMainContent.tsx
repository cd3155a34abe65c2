import { useTranslation } from 'react-i18next'
import { graphql } from 'react-relay'
import type { NotificationsPageMainContent_me$key } from '@/__generated__/NotificationsPageMainContent_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { UIPane } from '@/ui/pages/UIPane'

interface Props {
  me: NotificationsPageMainContent_me$key
}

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
  return <UIPane title={t('NOTIFICATIONS')}>{String(hasUnreadNotifications)}</UIPane>
}
