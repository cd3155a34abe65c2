import type { ComponentType } from 'react'
import { MapAndActivitiesPageMainContent } from '@/activity/page/LazyMainContent'
import { MapAndActivitiesPage } from '@/activity/page/MapAndActivitiesPage'
import { ConversationPage } from '@/chat/page/MessageSlides'
import { MessagesPage, MessagesPageMainContent } from '@/chat/page/MessagesPage'
import { ClubChannelPage } from '@/clubs/page/ClubSlides'
import { ClubsPage, ClubsPageView } from '@/clubs/page/ClubsPage'
import type { TextKey } from '@/core/i18n/TextKey'
import {
  ActivityCenterRoutes,
  ClubRoutes,
  MessagesRoutes,
  NotificationRoutes,
  UserRoutes,
} from '@/core/navigation/routes/routePatterns'
import { NotificationsPage, NotificationsPageMainContent } from '@/notifications/page/NotificationsPage'
import { UserPage, UserPageMainContent } from '@/users/my-page/UserPage'

export interface Tab {
  /** Part of the page's CSS class: "quillmar-user-page". */
  name: string
  /** The key of the page's name in the browser's title. */
  title: TextKey
  paths: readonly string[]
  Page: ComponentType<{ isSuperAdmin: boolean }>
  /** What the page shows once its data is there. Its code loads at the same time as the data, not after it. */
  Content: { preload(): Promise<unknown> }
  /** What most people open from there. */
  Next?: { preload(): Promise<unknown> }
}

/** The pages under the tab bar, in the order in which they stand in the document. */
export const TABS: readonly Tab[] = [
  {
    name: 'user',
    title: 'PROFILE',
    paths: Object.values(UserRoutes),
    Page: UserPage,
    Content: UserPageMainContent,
  },
  {
    name: 'notifications',
    title: 'NOTIFICATIONS',
    paths: Object.values(NotificationRoutes),
    Page: NotificationsPage,
    Content: NotificationsPageMainContent,
  },
  {
    name: 'messages',
    title: 'MESSAGES',
    paths: Object.values(MessagesRoutes),
    Page: MessagesPage,
    Content: MessagesPageMainContent,
    Next: ConversationPage,
  },
  {
    name: 'clubs',
    title: 'GROUPS',
    paths: Object.values(ClubRoutes),
    Page: ClubsPage,
    Content: ClubsPageView,
    Next: ClubChannelPage,
  },
  {
    name: 'map-and-activity-center',
    title: 'MAP',
    paths: Object.values(ActivityCenterRoutes),
    Page: MapAndActivitiesPage,
    Content: MapAndActivitiesPageMainContent,
  },
]
