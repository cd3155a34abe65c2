import { type HTMLAttributes, type ReactNode, useState } from 'react'
import { classNames } from '../classNames'
import { getSizedImageUrl } from '../images/sizedImageUrl'
import { UIImage } from '../images/UIImage'
import type { ThemeColor } from '../text/ThemeColor'
import { UIText } from '../text/UIText'
import defaultAvatar from './avatar_no_background.svg?no-inline'
import { getLetterColor } from './letterColor'
import styles from './UIAvatar.module.css'

export const DEFAULT_AVATAR_SIZE = 24

export interface UIAvatarProps extends HTMLAttributes<HTMLDivElement> {
  avatarUrl?: string | null
  /** Its first letter stands in for a picture that is missing or fails. */
  name?: string | null
  /** In px. */
  size?: number
  avatarStyle?: 'circle' | 'square' | 'roundedSquare'
  textColor?: ThemeColor
  /** Gives the letter a background of the name's own colour. */
  allowRandomBgColor?: boolean
  useOriginalImageSize?: boolean
  /** Shown in place of everything else. */
  avatarContent?: ReactNode
  dataTestId?: string
  dataTestName?: string
}

/** Somebody or something as a small picture. */
export function UIAvatar({
  avatarUrl,
  name,
  size = DEFAULT_AVATAR_SIZE,
  avatarStyle = 'circle',
  textColor = 'white',
  allowRandomBgColor = false,
  useOriginalImageSize = false,
  avatarContent,
  dataTestId,
  dataTestName,
  className,
  style,
  ...attributes
}: UIAvatarProps) {
  const [hasFailed, setHasFailed] = useState(false)
  const picture = hasFailed ? undefined : avatarUrl

  const renderContent = () => {
    if (avatarContent) return avatarContent
    if (name && !picture) {
      return (
        <UIText weight="bold" color={textColor} className={styles.letter}>
          {name.charAt(0).toUpperCase()}
        </UIText>
      )
    }
    return (
      <UIImage
        src={picture ? (useOriginalImageSize ? picture : getSizedImageUrl(picture, size)) : defaultAvatar}
        width={size}
        height={size}
        loading="lazy"
        className={styles.picture}
        onError={() => setHasFailed(true)}
      />
    )
  }
  const isLetter = !avatarContent && name && !picture
  return (
    <div
      {...attributes}
      className={classNames(styles.avatar, styles[avatarStyle], className)}
      style={{
        width: size,
        height: size,
        fontSize: size,
        background: isLetter && allowRandomBgColor ? getLetterColor(name) : undefined,
        ...style,
      }}
      data-test-id={dataTestId}
      data-test-name={dataTestName}
    >
      {renderContent()}
    </div>
  )
}
