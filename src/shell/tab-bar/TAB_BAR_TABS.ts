import type { ComponentType } from 'react'
import type { TextKey } from '@/core/i18n/TextKey'
import { ClubRoutes, MessagesRoutes, NotificationRoutes } from '@/core/navigation/routes/routePatterns'
import { BellIcon } from '@/ui/icons/BellIcon'
import { ChatFilledIcon } from '@/ui/icons/ChatFilledIcon'
import { GroupsTabIcon } from '@/ui/icons/GroupsTabIcon'
import { GroupsTabSelectedIcon } from '@/ui/icons/GroupsTabSelectedIcon'
import { MessagesTabIcon } from '@/ui/icons/MessagesTabIcon'
import { NotificationsTabSelectedIcon } from '@/ui/icons/NotificationsTabSelectedIcon'
import type { IconProps } from '@/ui/icons/SvgIcon'
import { TestIds } from '@/ui/test-ids'

export interface TabBarTab {
  root: string
  /** The key of the tab's name. */
  text: TextKey
  Icon: ComponentType<IconProps>
  SelectedIcon: ComponentType<IconProps>
  testId: string
}

/** The tabs that the bar shows as icons. */
export const TAB_BAR_TABS = {
  notifications: {
    root: NotificationRoutes.notifications,
    text: 'NOTIFICATIONS',
    Icon: BellIcon,
    SelectedIcon: NotificationsTabSelectedIcon,
    testId: TestIds.NotificationsTabId,
  },
  messages: {
    root: MessagesRoutes.recentMessages,
    text: 'MESSAGES',
    Icon: MessagesTabIcon,
    SelectedIcon: ChatFilledIcon,
    testId: TestIds.DirectMessagesTabId,
  },
  clubs: {
    root: ClubRoutes.clubs,
    text: 'GROUPS',
    Icon: GroupsTabIcon,
    SelectedIcon: GroupsTabSelectedIcon,
    testId: TestIds.GroupsTabId,
  },
} as const satisfies Record<string, TabBarTab>
