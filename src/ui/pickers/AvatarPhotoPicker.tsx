import { Camera, CameraResultType, CameraSource } from '@capacitor/camera'
import close from 'ionicons/svg/close.svg?raw'
import type { ComponentProps } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '../buttons/UIButton'
import { classNames } from '../classNames'
import { UIAvatar } from '../people/UIAvatar'
import { UIIcon } from '../text/UIIcon'
import { UIText } from '../text/UIText'
import styles from './AvatarPhotoPicker.module.css'

interface Props {
  /** A data URL that was chosen here, or the address of a saved picture. */
  avatarDataUrl: string | null | undefined
  /** Gets a data URL, or the empty text when the photo is removed. */
  updateAvatarUrl: (dataUrl: string) => void
  /** An image has corners; everything else is round. */
  type?: 'avatar' | 'image'
  /** In px. */
  size?: number
  /** The text of the empty tile. */
  customDefaultText?: string
  uiTextVariant?: ComponentProps<typeof UIText>['variant']
  dataTestId?: string
  className?: string
}

/** Nothing when the person thinks better of it, or lets the app see neither camera nor photos. */
async function choosePhoto(): Promise<string | undefined> {
  // Browsers that don't tell of a cancelled choice leave its field behind, which would answer to whoever asked then.
  document.querySelector('#_capacitor-camera-input')?.remove()
  const options = { resultType: CameraResultType.DataUrl, source: CameraSource.Prompt, webUseInput: true }
  const photo = await Camera.getPhoto({ ...options, quality: 90 }).catch(() => undefined)
  return photo?.dataUrl
}

/**
 * A tile to choose a photo for something, which it shows as its owner gives it back. The photo comes as it is; see
 * `useUploadPreparation`.
 */
export function AvatarPhotoPicker({
  avatarDataUrl,
  updateAvatarUrl,
  type = 'avatar',
  size = 120,
  customDefaultText,
  uiTextVariant,
  dataTestId,
  className,
}: Props) {
  const { t } = useTranslation()
  const text = customDefaultText ?? t('UPLOAD_PHOTO')
  const shape = type === 'image' && styles.image

  const choose = async () => {
    const dataUrl = await choosePhoto()
    if (dataUrl) updateAvatarUrl(dataUrl)
  }

  return (
    <div
      className={classNames(styles.tile, className)}
      style={{ width: size, height: size }}
      data-test-id={dataTestId}
    >
      {avatarDataUrl ? (
        <>
          <UIAvatar
            // An avatar gives up for good when a picture fails. The next photo is another one.
            key={avatarDataUrl}
            avatarUrl={avatarDataUrl}
            size={size}
            className={classNames(styles.photo, shape)}
            aria-label={text}
            onClick={choose}
          />
          <UIButton
            color="medium"
            className={styles.remove}
            aria-label={t('REMOVE')}
            onClick={() => updateAvatarUrl('')}
          >
            <UIIcon icon={close} size={16} />
          </UIButton>
        </>
      ) : (
        <button type="button" className={classNames(styles.empty, shape)} onClick={choose}>
          <UIText variant={uiTextVariant} weight="bold">
            {text}
          </UIText>
        </button>
      )}
    </div>
  )
}
