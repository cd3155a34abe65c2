import settings from 'ionicons/svg/settings-outline.svg?raw'
import { useTranslation } from 'react-i18next'
import { isAndroid } from '@/core/platform/platform'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { LocationPinIcon } from '@/ui/icons/LocationPinIcon'
import { MAP_AND_PIN_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { UIIcon } from '@/ui/text/UIIcon'
import { UIText } from '@/ui/text/UIText'
import { useBackgroundLocation } from './BackgroundLocationContext'
import styles from './EnableBackgroundLocationDialog.module.css'
import { LocationCheckIcon } from './LocationCheckIcon'
import { PreciseLocationIcon } from './PreciseLocationIcon'

const STEP_ICONS = [
  <UIIcon key="settings" icon={settings} size={24} />,
  <LocationPinIcon key="pin" width={24} height={24} />,
  <LocationCheckIcon key="check" />,
  <PreciseLocationIcon key="precise" />,
]

const STEPS = isAndroid
  ? [1, 2, 3, 4].map((step) => `ENABLE_BACKGROUND_LOCATION_ANDROID_STEP_${step}`)
  : [1, 2, 3].map((step) => `ENABLE_BACKGROUND_LOCATION_IOS_STEP_${step}`)

interface Props {
  /** The person has been asked, whatever they said. */
  onAccept: () => unknown
  onDecline: () => void
}

/** What stands in the dialog that asks for the location while the app is closed. */
export function EnableBackgroundLocationDialog({ onAccept, onDecline }: Props) {
  const { t } = useTranslation()
  const { permissionState, requestPermissions } = useBackgroundLocation()
  const mayAsk = permissionState === 'prompt'
  const accept = async () => {
    await requestPermissions()
    await onAccept()
  }
  return (
    <div className={styles.view}>
      <UIImage src={MAP_AND_PIN_IMAGE} />
      <DialogTitle variant="h3" weight="bold">
        {t('ENABLE_BACKGROUND_LOCATION')}
      </DialogTitle>
      <UIText variant="subtitle1" color="dark">
        {t('ENABLE_BACKGROUND_LOCATION_DESCRIPTION')}
      </UIText>
      {!mayAsk && (
        <ol className={styles.steps}>
          {STEPS.map((step, index) => (
            <li key={step} className={styles.step}>
              <span className={styles.icon}>{STEP_ICONS[index]}</span>
              <UIText variant="subtitle2">{t(step)}</UIText>
            </li>
          ))}
        </ol>
      )}
      <div className={styles.buttons}>
        <UIAsyncButton expand="block" onClick={accept}>
          <UIText weight="bold" textTransform="uppercase">
            {t(mayAsk ? 'ENABLE_BACKGROUND_LOCATION' : 'TAKE_ME_TO_SETTINGS')}
          </UIText>
        </UIAsyncButton>
        <UIAsyncButton expand="block" color="light" onClick={onDecline}>
          <UIText weight="bold" textTransform="uppercase">
            {t('NOT_NOW')}
          </UIText>
        </UIAsyncButton>
      </div>
    </div>
  )
}
