import close from 'ionicons/svg/close.svg?raw'
import type { ComponentProps } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '../buttons/UIButton'
import { classNames } from '../classNames'
import { UIAvatar } from '../people/UIAvatar'
import { UIIcon } from '../text/UIIcon'
import { UIText } from '../text/UIText'
import { choosePhoto } from '../uploads/choosePhoto'
import styles from './AvatarPhotoPicker.module.css'

interface Props {
  /** A data URL that was chosen here, or the address of a saved picture. */
  avatarDataUrl: string | null | undefined
  /** Gets a data URL, or an empty string when the photo is removed. */
  updateAvatarUrl: (dataUrl: string) => void
  /** An "image" is square with rounded corners, an "avatar" is a circle. */
  type?: 'avatar' | 'image'
  /** In px. */
  size?: number
  /** The text of the empty tile. */
  customDefaultText?: string
  uiTextVariant?: ComponentProps<typeof UIText>['variant']
  dataTestId?: string
  className?: string
}

/**
 * A tile to choose a photo. It shows the one that its owner passes back. The photo is not checked or made smaller: that
 * is what `useUploadPreparation` is for.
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
    const photo = await choosePhoto()
    if (photo?.dataUrl) updateAvatarUrl(photo.dataUrl)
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
            // A new avatar for each photo: once a picture has failed, a `UIAvatar` doesn't try another one.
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
