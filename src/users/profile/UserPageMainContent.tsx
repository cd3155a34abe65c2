import { useTranslation } from 'react-i18next'
import { graphql } from 'react-relay'
import type { UserPageMainContent_me$key } from '@/__generated__/UserPageMainContent_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { UIPane } from '@/ui/pages/UIPane'

interface Props {
  me: UserPageMainContent_me$key
}

export default function UserPageMainContent({ me }: Props) {
  const { t } = useTranslation()
  const { displayName } = useFragmentData(
    graphql`
      fragment UserPageMainContent_me on User {
        displayName
        username
        avatarUrl
      }
    `,
    me,
  )
  return <UIPane title={t('PROFILE')}>{displayName}</UIPane>
}
