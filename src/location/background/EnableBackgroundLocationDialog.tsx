import settings from 'ionicons/svg/settings-outline.svg?raw'
import { useTranslation } from '@/core/i18n/useTranslation'
import { isAndroid } from '@/core/platform/platform'
import { LocationRequest } from '@/ui/actions/LocationRequest'
import { LocationPinIcon } from '@/ui/icons/LocationPinIcon'
import { UIIcon } from '@/ui/text/UIIcon'
import { useBackgroundLocation } from './BackgroundLocationContext'
import { LocationCheckIcon } from './LocationCheckIcon'
import { PreciseLocationIcon } from './PreciseLocationIcon'

const STEP_ICONS = [
  <UIIcon key="settings" icon={settings} size={24} />,
  <LocationPinIcon key="pin" width={24} height={24} />,
  <LocationCheckIcon key="check" />,
  <PreciseLocationIcon key="precise" />,
]

const STEPS = isAndroid
  ? ([1, 2, 3, 4] as const).map((step) => `ENABLE_BACKGROUND_LOCATION_ANDROID_STEP_${step}` as const)
  : ([1, 2, 3] as const).map((step) => `ENABLE_BACKGROUND_LOCATION_IOS_STEP_${step}` as const)

interface Props {
  /** Called after the person was asked, whatever they answered. */
  onAccept: () => unknown
  onDecline: () => void
}

/** The content of the dialog that asks for access to the location while the app is closed. */
export default function EnableBackgroundLocationDialog({ onAccept, onDecline }: Props) {
  const { t } = useTranslation()
  const { permissionState, requestPermissions } = useBackgroundLocation()
  const mayAsk = permissionState === 'prompt'
  const accept = async () => {
    await requestPermissions()
    await onAccept()
  }
  return (
    <LocationRequest
      title={t('ENABLE_BACKGROUND_LOCATION')}
      description={t('ENABLE_BACKGROUND_LOCATION_DESCRIPTION')}
      steps={mayAsk ? [] : STEPS.map((step, index) => ({ icon: STEP_ICONS[index], text: t(step) }))}
      acceptText={t(mayAsk ? 'ENABLE_BACKGROUND_LOCATION' : 'TAKE_ME_TO_SETTINGS')}
      onAccept={accept}
      onDecline={onDecline}
    />
  )
}
