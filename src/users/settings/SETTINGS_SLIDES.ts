import { lazyPart } from '@/core/loading/lazyPart'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { pageSlide } from '@/ui/slides/PageSlide'
import { SettingsItemId } from './SettingsItemId'

/** The menu of the settings, and the panes that open over it. Each loads what it shows. */
export const SETTINGS_SLIDES = [
  pageSlide({
    id: 'user-settings',
    path: '/settings',
    title: 'SETTINGS',
    Content: lazyPart(() => import('./SettingsMenu'), UIDelayedSpinner),
  }),
  pageSlide({
    id: SettingsItemId.CONNECTIONS,
    title: 'CONNECTIONS',
    Content: lazyPart(() => import('../connections/UserConnections'), UIDelayedSpinner),
  }),
  pageSlide({
    id: SettingsItemId.EMAIL_NOTIFICATIONS,
    title: 'EMAIL_NOTIFICATIONS',
    Content: lazyPart(() => import('@/notifications/emails/UserEmailSettings'), UIDelayedSpinner),
  }),
  pageSlide({
    id: SettingsItemId.MANAGE_ACCOUNT,
    title: 'MANAGE_ACCOUNT',
    Content: lazyPart(() => import('@/accounts/deletion/UserManageAccount'), UIDelayedSpinner),
  }),
]
