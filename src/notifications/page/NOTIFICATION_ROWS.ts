import type { ComponentType } from 'react'
import type { NotificationsPage_Query$data } from '@/__generated__/NotificationsPage_Query.graphql'
import { FriendInviteAcceptedNotification } from '../friend-invites/FriendInviteAcceptedNotification'
import { FriendInviteNotification } from '../friend-invites/FriendInviteNotification'

type Me = NonNullable<NotificationsPage_Query$data['me']>

interface NotificationProps {
  notification: NonNullable<Me['receivedNotifications']['edges'][number]['node']>
  currentUserId: string
}

interface NotificationKind {
  Row: ComponentType<NotificationProps>
  /** It tells what somebody has done, so it doesn't show when their account is gone. */
  hasSender?: boolean
}

/** What shows each type of notification. The page's query has the fragment of each. Other types don't show. */
export const NOTIFICATION_ROWS = new Map<string, NotificationKind>([
  ['friend_invite_received', { Row: FriendInviteNotification, hasSender: true }],
  ['friend_invite_accepted', { Row: FriendInviteAcceptedNotification, hasSender: true }],
])
