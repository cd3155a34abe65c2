import { type ComponentType, createElement } from 'react'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import type { FeatureFlags } from '@/core/flags/FeatureFlagContext'
import type { TextKey } from '@/core/i18n/TextKey'
import { lazyPart } from '@/core/loading/lazyPart'
import { NotificationLevelPicker } from '@/notifications/levels/lazyLevelPicker'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { PaneFrame } from '@/ui/pages/PaneFrame'
import { ClubInvitePane } from '../invitations/lazyInvitePane'
import { ClubPermission } from '../roles/ClubPermission'
import type { ClubPaneProps } from './ClubPaneProps'

/** What decides which rows a group's menu has. */
interface Viewer extends FeatureFlags {
  hasPermission: (permission: ClubPermission) => boolean
  isCreator: boolean
  isPrivate: boolean
}

/** People can invite others one by one. With the flag, they can also invite whole groups, but not to a private one. */
const canInviteGroups = ({ hasFeatureFlag, isPrivate }: Viewer): boolean =>
  hasFeatureFlag(FeatureFlag.INVITE_GROUP_TO_CLUB) && !isPrivate

interface ClubPane {
  id: string
  /** The name of the row. */
  name: TextKey
  /** The title of the page, if it differs from the name. Null for a page that has its own header. */
  title?: TextKey | null
  /** If false, a swipe doesn't close the page, as somebody may have written something there. */
  gestureEnabled?: boolean
  /** Whether the content starts with tabs, which belong to the header. */
  hasTabs?: (viewer: Viewer) => boolean
  /** Whether the content scrolls by itself, as long lists do. */
  isList?: boolean
  isListed?: (viewer: Viewer) => boolean
  /** Whether it has no row, as another page leads to it. */
  isSubpage?: boolean
  Content: ComponentType<ClubPaneProps>
}

/** The pages of a group's menu, in the order of its rows. */
export const CLUB_PANES: readonly ClubPane[] = [
  {
    id: 'SETTINGS',
    name: 'SETTINGS',
    title: null,
    gestureEnabled: false,
    isListed: ({ hasPermission }) => hasPermission(ClubPermission.MANAGE_CLUB),
    Content: lazyPart(
      () => import('../form/ClubSettings'),
      () => createElement(PaneFrame, { title: 'SETTINGS' }),
    ),
  },
  {
    id: 'MEMBERS',
    name: 'MEMBERS',
    hasTabs: ({ hasPermission }) => hasPermission(ClubPermission.MANAGE_BANS),
    isList: true,
    Content: lazyPart(() => import('../members/ClubMembers'), UIDelayedSpinner),
  },
  {
    id: 'MANAGE_CHANNELS',
    name: 'MANAGE_CHANNELS',
    title: 'CHANNELS',
    isListed: ({ hasPermission, hasFeatureFlag }) =>
      hasPermission(ClubPermission.MANAGE_CHANNELS) && hasFeatureFlag(FeatureFlag.REORDER_CHANNELS),
    Content: lazyPart(() => import('../channels/manage/ManageChannels'), UIDelayedSpinner),
  },
  {
    id: 'NOTIFICATIONS',
    name: 'NOTIFICATIONS',
    Content: lazyPart(async () => {
      const [pane] = await Promise.all([
        import('../levels/ClubNotificationSettings'),
        NotificationLevelPicker.preload(),
      ])
      return pane
    }, UIDelayedSpinner),
  },
  {
    id: 'TEXT_CHANNELS',
    name: 'TEXT_CHANNELS',
    title: null,
    isSubpage: true,
    Content: lazyPart(() => import('../levels/ClubNotificationSettingsChannels'), UIDelayedSpinner),
  },
  {
    id: 'INVITE_FRIENDS',
    name: 'INVITE_FRIENDS',
    title: null,
    isListed: (viewer) => !canInviteGroups(viewer),
    Content: ClubInvitePane,
  },
  {
    id: 'INVITE_GROUP',
    name: 'INVITE_PEOPLE',
    title: null,
    isListed: canInviteGroups,
    Content: ClubInvitePane,
  },
  {
    id: 'CONNECTIONS',
    name: 'CONNECTIONS',
    isListed: ({ isCreator }) => isCreator,
    Content: lazyPart(() => import('../discord/ClubConnections'), UIDelayedSpinner),
  },
]
