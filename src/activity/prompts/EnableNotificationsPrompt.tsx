import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { BellIcon } from '@/ui/icons/BellIcon'
import { PermissionPrompt, type PermissionPromptProps } from './PermissionPrompt'

const TurnOnNotificationsPrompt = lazyPart(
  () => import('@/notifications/permission/TurnOnNotificationsPrompt'),
)

/** Asks people to turn on notifications. */
export const EnableNotificationsPrompt = (props: PermissionPromptProps) => (
  <PermissionPrompt
    {...props}
    icon={<BellIcon />}
    text={useTranslation().t('GET_NOTIFIED_BY_TURNING_ON_NOTIFICATIONS')}
    Request={TurnOnNotificationsPrompt}
  />
)
