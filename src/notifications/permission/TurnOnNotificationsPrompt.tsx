import settings from 'ionicons/svg/settings-outline.svg?raw'
import { QuillmarPushNotifications } from '@/core/device/QuillmarPushNotifications'
import { useTranslation } from '@/core/i18n/useTranslation'
import { isIOS } from '@/core/platform/platform'
import { PermissionRequest } from '@/ui/actions/PermissionRequest'
import { BellIcon } from '@/ui/icons/BellIcon'
import { QUILLMAR_SQUARE_BADGE_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { UIIcon } from '@/ui/text/UIIcon'
import { BellCheckIcon } from './BellCheckIcon'

const IOS_STEPS = [
  { icon: <UIIcon icon={settings} size={24} />, text: 'TURN_ON_NOTIFICATIONS_IOS_STEP_1' },
  { icon: <BellIcon />, text: 'TURN_ON_NOTIFICATIONS_IOS_STEP_2' },
  { icon: <BellCheckIcon />, text: 'TURN_ON_NOTIFICATIONS_IOS_STEP_3' },
] as const

interface Props {
  /** Called once the phone's settings have opened. What the person chose there is only known when they return. */
  onAccept?: () => void
  /** Without it, there is no button to decline. */
  onDecline?: () => void
}

/** Asks people who have not allowed notifications to turn them on in the phone's settings. */
export default function TurnOnNotificationsPrompt({ onAccept, onDecline }: Props) {
  const { t } = useTranslation()
  const openSettings = async () => {
    await QuillmarPushNotifications.openDeviceSettings()
    onAccept?.()
  }
  return (
    <PermissionRequest
      picture={<UIImage src={QUILLMAR_SQUARE_BADGE_IMAGE} width={73} />}
      title={t('TURN_ON_NOTIFICATIONS')}
      description={t('TURN_ON_NOTIFICATIONS_DESCRIPTION')}
      steps={isIOS ? IOS_STEPS.map(({ icon, text }) => ({ icon, text: t(text) })) : []}
      acceptText={t('TAKE_ME_TO_SETTINGS')}
      onAccept={openSettings}
      onDecline={onDecline}
    />
  )
}
