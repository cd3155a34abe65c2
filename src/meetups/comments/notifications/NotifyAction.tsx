import bellOff from 'ionicons/svg/notifications-off-outline.svg?raw'
import bell from 'ionicons/svg/notifications-outline.svg?raw'
import { useTranslation } from '@/core/i18n/useTranslation'
import { ActionSheetItem } from '@/ui/menus/ActionSheetItem'

interface Props {
  about: 'COMMENTS' | 'REPLIES'
  isSubscribed: boolean
  onClick: () => void
}

/** A menu item that turns notifications on or off. */
export function NotifyAction({ about, isSubscribed, onClick }: Props) {
  const { t } = useTranslation()
  return (
    <ActionSheetItem icon={isSubscribed ? bellOff : bell} onClick={onClick}>
      {t(isSubscribed ? `TURN_OFF_NOTIFICATIONS_FOR_${about}` : `GET_NOTIFIED_ABOUT_NEW_${about}`)}
    </ActionSheetItem>
  )
}
