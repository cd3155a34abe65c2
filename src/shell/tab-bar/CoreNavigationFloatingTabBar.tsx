import { graphql } from 'react-relay'
import type { CoreNavigationFloatingTabBar_me$key } from '@/__generated__/CoreNavigationFloatingTabBar_me.graphql'
import type { CoreNavigationFloatingTabBar_query$key } from '@/__generated__/CoreNavigationFloatingTabBar_query.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { UILink } from '@/ui/links/UILink'

interface Props {
  me: CoreNavigationFloatingTabBar_me$key
  query: CoreNavigationFloatingTabBar_query$key
}

export function CoreNavigationFloatingTabBar(props: Props) {
  const me = useFragmentData(
    graphql`
      fragment CoreNavigationFloatingTabBar_me on User {
        avatarUrl
        displayName
        hasUnreadNotifications
      }
    `,
    props.me,
  )
  const query = useFragmentData(
    graphql`
      fragment CoreNavigationFloatingTabBar_query on Query {
        unreadMentionsCount
        unreadDirectMessagesCount
      }
    `,
    props.query,
  )
  return (
    <nav>
      <UILink href="/activity-center">Activities</UILink> <UILink href="/notifications">Notifications</UILink>{' '}
      <UILink href="/messages">Messages ({query.unreadDirectMessagesCount})</UILink>{' '}
      <UILink href="/clubs">Groups ({query.unreadMentionsCount})</UILink>{' '}
      <UILink href="/user">{me.displayName}</UILink>
    </nav>
  )
}
