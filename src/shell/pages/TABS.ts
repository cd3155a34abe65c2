import type { ComponentType } from 'react'
import {
  ActivityCenterRoutes,
  ClubRoutes,
  MessagesRoutes,
  NotificationRoutes,
  UserRoutes,
} from '@/core/navigation/routes/routePatterns'
import { ClubsPage } from './ClubsPage'
import { MapAndActivitiesPage } from './MapAndActivitiesPage'
import { MessagesPage } from './MessagesPage'
import { NotificationsPage } from './NotificationsPage'
import { UserPage } from './UserPage'

export interface Tab {
  /** Says what the page is in its class: "quillmar-user-page". */
  name: string
  paths: readonly string[]
  Page: ComponentType<{ isSuperAdmin: boolean }>
}

/** The pages under the tab bar, in the order in which they stand in the document. */
export const TABS: readonly Tab[] = [
  { name: 'user', paths: Object.values(UserRoutes), Page: UserPage },
  { name: 'notifications', paths: Object.values(NotificationRoutes), Page: NotificationsPage },
  { name: 'messages', paths: Object.values(MessagesRoutes), Page: MessagesPage },
  { name: 'clubs', paths: Object.values(ClubRoutes), Page: ClubsPage },
  {
    name: 'map-and-activity-center',
    paths: Object.values(ActivityCenterRoutes),
    Page: MapAndActivitiesPage,
  },
]
