import type { ComponentType } from 'react'
import { ContentViolationAppealReceivedNotification } from '../account-notices/ContentViolationAppealReceivedNotification'
import { ContentViolationAppealResultNotification } from '../account-notices/ContentViolationAppealResultNotification'
import { ContentViolationNotification } from '../account-notices/ContentViolationNotification'
import { SuspensionNotification } from '../account-notices/SuspensionNotification'
import { WarningNotification } from '../account-notices/WarningNotification'
import { ClubInviteNotification } from '../invitations/ClubInviteNotification'
import { FriendInviteAcceptedNotification } from '../invitations/FriendInviteAcceptedNotification'
import { FriendInviteNotification } from '../invitations/FriendInviteNotification'
import { QuillmarInviteAcceptedNotification } from '../invitations/QuillmarInviteAcceptedNotification'
import { EventInviteNotification } from '../meetups/EventInviteNotification'
import { EventSoonNotification } from '../meetups/EventSoonNotification'
import { DirectMessageMentionNotification } from '../mentions/DirectMessageMentionNotification'
import { MentionNotification } from '../mentions/MentionNotification'
import { MessageRequestNotification } from '../mentions/MessageRequestNotification'
import type { NotificationProps } from '../row/useNotification'

interface NotificationKind {
  Row: ComponentType<NotificationProps>
  /** Whether it tells what somebody has done, and so is not shown once their account is gone. */
  hasSender?: boolean
  /** Whether it is about something that was removed, and so is not shown unless the backend says what that is. */
  hasContent?: boolean
}

/** The row for each type of notification. Other types are not shown. */
export const NOTIFICATION_ROWS = new Map<string, NotificationKind>([
  ['club_invite_received', { Row: ClubInviteNotification, hasSender: true }],
  ['friend_invite_received', { Row: FriendInviteNotification, hasSender: true }],
  ['friend_invite_accepted', { Row: FriendInviteAcceptedNotification, hasSender: true }],
  ['quillmar_invite_accepted', { Row: QuillmarInviteAcceptedNotification, hasSender: true }],
  ['mention', { Row: MentionNotification, hasSender: true }],
  ['direct_message_mention', { Row: DirectMessageMentionNotification, hasSender: true }],
  ['message_request', { Row: MessageRequestNotification, hasSender: true }],
  ['event_invite', { Row: EventInviteNotification, hasSender: true }],
  ['event_soon', { Row: EventSoonNotification, hasSender: true }],
  ['warning', { Row: WarningNotification }],
  ['account_suspension', { Row: SuspensionNotification }],
  ['content_violation', { Row: ContentViolationNotification, hasContent: true }],
  [
    'content_violation_appeal_received',
    { Row: ContentViolationAppealReceivedNotification, hasContent: true },
  ],
  ['content_violation_appeal_result', { Row: ContentViolationAppealResultNotification, hasContent: true }],
])
