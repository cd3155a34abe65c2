import { useTranslation } from 'react-i18next'
import { graphql } from 'react-relay'
import type { MessagesPageView_me$key } from '@/__generated__/MessagesPageView_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { UIPane } from '@/ui/pages/UIPane'

interface Props {
  me: MessagesPageView_me$key
}

export default function MessagesPageView({ me }: Props) {
  const { t } = useTranslation()
  const { dmChannelsConnection } = useFragmentData(
    graphql`
      fragment MessagesPageView_me on User {
        dmChannelsConnection(first: 20) {
          edges {
            node {
              id
              name
              avatarUrl
            }
          }
        }
      }
    `,
    me,
  )
  return (
    <UIPane title={t('MESSAGES')}>
      {dmChannelsConnection?.edges.map(({ node }) => (
        <p key={node.id}>{node.name}</p>
      ))}
    </UIPane>
  )
}
