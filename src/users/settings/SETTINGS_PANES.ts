import type { SettingsMenu_me$data } from '@/__generated__/SettingsMenu_me.graphql'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import type { FeatureFlags } from '@/core/flags/FeatureFlagContext'
import type { TextKey } from '@/core/i18n/TextKey'
import { lazyPart } from '@/core/loading/lazyPart'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import type { PageSlide } from '@/ui/slides/PageSlide'
import { TestIds } from '@/ui/test-ids'
import { SettingsItemId } from './SettingsItemId'

export type SettingsGroup =
  'MY_ACCOUNT' | 'NOTIFICATIONS' | 'PRIVACY' | 'RESOURCES' | 'EXTRAS' | 'ACCOUNT_ACTIONS' | 'FOR_DEVELOPERS'

interface SettingsPane extends PageSlide {
  id: SettingsItemId
  /** The menu group that its row belongs to. */
  group: SettingsGroup
  /** The text of its row, if that is not the title. */
  entry?: TextKey
  testId?: string
  /** Whether the menu has a row for it; by default, it always has. `me` is missing until it has loaded. */
  isListed?: (person: FeatureFlags & { me: SettingsMenu_me$data | null | undefined }) => boolean
}

/** All panes of the settings, in the menu's order. Each loads its own data. */
export const SETTINGS_PANES: readonly SettingsPane[] = [
  {
    id: SettingsItemId.EDIT_PROFILE,
    group: 'MY_ACCOUNT',
    title: 'EDIT_PROFILE',
    testId: TestIds.EditProfileMenuItemId,
    isList: true,
    preparedBy: 'user-settings',
    Content: lazyPart(() => import('./portal/UserEditPageIDPortal'), UIDelayedSpinner),
  },
  {
    id: SettingsItemId.CONNECTIONS,
    group: 'MY_ACCOUNT',
    title: 'CONNECTIONS',
    testId: TestIds.LinkedAccountsMenuItemId,
    isListed: ({ me }) => Boolean(me?.discordUser),
    Content: lazyPart(() => import('../connections/UserConnections'), UIDelayedSpinner),
  },
  {
    id: SettingsItemId.PUSH_NOTIFICATIONS,
    group: 'NOTIFICATIONS',
    entry: 'PUSH_NOTIFICATIONS',
    title: 'NOTIFICATIONS',
    testId: TestIds.PushNotificationsMenuItemId,
    Content: lazyPart(() => import('@/notifications/settings/UserNotificationSettings'), UIDelayedSpinner),
  },
  {
    id: SettingsItemId.EMAIL_NOTIFICATIONS,
    group: 'NOTIFICATIONS',
    title: 'EMAIL_NOTIFICATIONS',
    testId: TestIds.EmailNotificationsMenuItemId,
    Content: lazyPart(() => import('@/notifications/emails/UserEmailSettings'), UIDelayedSpinner),
  },
  {
    id: SettingsItemId.BLOCKED_USERS,
    group: 'PRIVACY',
    title: 'BLOCKED_USERS',
    testId: TestIds.BlockedUsersMenuItemId,
    Content: lazyPart(() => import('../blocked/UserBlockedUsersSettings'), UIDelayedSpinner),
  },
  {
    id: SettingsItemId.FRIEND_SUGGESTIONS,
    group: 'PRIVACY',
    title: 'FRIEND_SUGGESTIONS',
    testId: TestIds.FriendSuggestionMenuItemId,
    Content: lazyPart(() => import('../friends/UserFriendSuggestionSettings'), UIDelayedSpinner),
  },
  {
    id: SettingsItemId.MESSAGE_REQUESTS,
    group: 'PRIVACY',
    title: 'MESSAGE_REQUESTS',
    testId: TestIds.MessageRequestsMenuItemId,
    Content: lazyPart(() => import('@/chat/requests/MessageRequestSettings'), UIDelayedSpinner),
  },
  {
    id: SettingsItemId.LEGAL,
    group: 'RESOURCES',
    title: 'LEGAL',
    testId: TestIds.LegalMenuItemId,
    Content: lazyPart(() => import('./UserLegalSettings'), UIDelayedSpinner),
  },
  {
    id: SettingsItemId.PREFERENCES,
    group: 'EXTRAS',
    title: 'PREFERENCES',
    Content: lazyPart(() => import('./UserPreferencesSettings'), UIDelayedSpinner),
  },
  {
    id: SettingsItemId.EXPERIMENTS,
    group: 'EXTRAS',
    title: 'EXPERIMENTS',
    testId: TestIds.ExperimentsMenuId,
    isListed: ({ hasFeatureFlag }) => hasFeatureFlag(FeatureFlag.EXPERIMENTS),
    Content: lazyPart(() => import('./UserExperimentsSettings'), UIDelayedSpinner),
  },
  {
    id: SettingsItemId.MANAGE_ACCOUNT,
    group: 'ACCOUNT_ACTIONS',
    title: 'MANAGE_ACCOUNT',
    testId: TestIds.ManageAccountMenuItemId,
    Content: lazyPart(() => import('@/accounts/deletion/UserManageAccount'), UIDelayedSpinner),
  },
  {
    id: SettingsItemId.DEBUG_BACKGROUND_LOCATION,
    group: 'FOR_DEVELOPERS',
    englishTitle: 'Debug Background Location',
    isListed: ({ hasFeatureFlag }) => hasFeatureFlag(FeatureFlag.DEBUG_MENU_ENABLED),
    Content: lazyPart(() => import('@/location/background/GeofenceDebugPanel'), UIDelayedSpinner),
  },
]
