import type { ReactNode } from 'react'
import { classNames } from '../classNames'
import { getSizedImageUrl } from '../images/sizedImageUrl'
import { UIImage } from '../images/UIImage'
import { usePictureFailure } from '../images/usePictureFailure'
import { UIClickable, type UIClickableProps } from '../menus/UIClickable'
import type { ThemeColor } from '../text/ThemeColor'
import { UIText } from '../text/UIText'
import defaultAvatar from './avatar_no_background.svg?no-inline'
import { getLetterColor } from './getLetterColor'
import styles from './UIAvatar.module.css'

export const DEFAULT_AVATAR_SIZE = 24

export interface UIAvatarProps extends Omit<UIClickableProps, 'color' | 'children'> {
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
  dataTestName?: string
}

/** `Array.from` keeps an emoji whole, although it takes up more than one character of a string. */
const getInitial = (name: string | null | undefined) => Array.from(name ?? '')[0]?.toUpperCase() ?? ''

/** A small picture of somebody or something. Screen readers only say its name if it can be tapped. */
export function UIAvatar({
  avatarUrl,
  name,
  size = DEFAULT_AVATAR_SIZE,
  avatarStyle = 'circle',
  textColor,
  allowRandomBgColor = false,
  useOriginalImageSize = false,
  avatarContent,
  dataTestName,
  className,
  style,
  ...attributes
}: UIAvatarProps) {
  const [hasFailed, fail] = usePictureFailure()
  const picture = avatarContent || hasFailed ? undefined : avatarUrl
  const letter = avatarContent || picture ? '' : getInitial(name)
  const letterColor = letter && allowRandomBgColor ? getLetterColor(name!) : undefined

  const renderContent = () => {
    if (avatarContent) return avatarContent
    if (letter) {
      return (
        <UIText
          weight="bold"
          color={textColor ?? (letterColor?.isPale ? undefined : 'white')}
          className={classNames(styles.letter, letterColor?.isPale && styles.onPale)}
        >
          {letter}
        </UIText>
      )
    }
    return (
      <UIImage
        src={picture && !useOriginalImageSize ? getSizedImageUrl(picture, size) : picture || defaultAvatar}
        fallbackSrc={defaultAvatar}
        width={size}
        height={size}
        loading="lazy"
        className={styles.picture}
        onError={picture ? fail : undefined}
      />
    )
  }

  return (
    <UIClickable
      aria-hidden={letter && !attributes.onClick ? true : undefined}
      aria-label={(attributes.onClick && name) || undefined}
      {...attributes}
      className={classNames(styles.avatar, styles[avatarStyle], !picture && styles.neutral, className)}
      style={{
        width: size,
        height: size,
        fontSize: size,
        backgroundColor: letterColor?.background,
        ...style,
      }}
      data-test-name={dataTestName}
    >
      {renderContent()}
    </UIClickable>
  )
}
