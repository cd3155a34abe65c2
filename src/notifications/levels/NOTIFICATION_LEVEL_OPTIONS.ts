import type { TextKey } from '@/core/i18n/TextKey'
import { NotificationLevel } from './NotificationLevel'

/** What the levels are called. */
export const NOTIFICATION_LEVEL_OPTIONS: Record<NotificationLevel, TextKey> = {
  [NotificationLevel.UNSET]: 'DEFAULT',
  [NotificationLevel.ALL]: 'ALL_MESSAGES',
  [NotificationLevel.MENTIONS]: 'ONLY_MENTIONS',
  [NotificationLevel.NONE]: 'NOTHING',
}
