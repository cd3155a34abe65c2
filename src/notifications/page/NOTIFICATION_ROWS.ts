import type { ComponentType } from 'react'
import type { NotificationsPage_Query$data } from '@/__generated__/NotificationsPage_Query.graphql'
import { ContentViolationAppealReceivedNotification } from '../account-notices/ContentViolationAppealReceivedNotification'
import { ContentViolationAppealResultNotification } from '../account-notices/ContentViolationAppealResultNotification'
import { ContentViolationNotification } from '../account-notices/ContentViolationNotification'
import { SuspensionNotification } from '../account-notices/SuspensionNotification'
import { WarningNotification } from '../account-notices/WarningNotification'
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
  /** It is about something that was removed, so it doesn't show unless the backend says what that is. */
  hasContent?: boolean
}

/** What shows each type of notification. The page's query has the fragment of each. Other types don't show. */
export const NOTIFICATION_ROWS = new Map<string, NotificationKind>([
  ['friend_invite_received', { Row: FriendInviteNotification, hasSender: true }],
  ['friend_invite_accepted', { Row: FriendInviteAcceptedNotification, hasSender: true }],
  ['warning', { Row: WarningNotification }],
  ['account_suspension', { Row: SuspensionNotification }],
  ['content_violation', { Row: ContentViolationNotification, hasContent: true }],
  [
    'content_violation_appeal_received',
    { Row: ContentViolationAppealReceivedNotification, hasContent: true },
  ],
  ['content_violation_appeal_result', { Row: ContentViolationAppealResultNotification, hasContent: true }],
])
