import people from 'ionicons/svg/people.svg?raw'
import type { CSSProperties } from 'react'
import { classNames } from '../classNames'
import { getSizedImageUrl } from '../images/sizedImageUrl'
import { UIIcon } from '../text/UIIcon'
import styles from './SplitAvatar.module.css'
import { DEFAULT_AVATAR_SIZE, UIAvatar, type UIAvatarProps } from './UIAvatar'

interface Props extends Omit<UIAvatarProps, 'avatarUrl' | 'avatarContent' | 'className'> {
  /** The members' pictures, of which the first four show. */
  avatarUrls: readonly string[]
  avatarClass?: string
  /** The class of the element around the pictures. */
  avatarImageClass?: string
  /** Added to each picture's own style. */
  avatarInlineStyles?: CSSProperties
}

/** A group as one avatar, made of its members' pictures. */
export function SplitAvatar({
  avatarUrls,
  size = DEFAULT_AVATAR_SIZE,
  avatarClass,
  avatarImageClass,
  avatarInlineStyles,
  ...avatar
}: Props) {
  const pictures = avatarUrls.filter(Boolean).slice(0, 4)
  const content =
    pictures.length < 2 ? (
      <UIIcon icon={people} size={size / 2} color="white" />
    ) : (
      <div className={classNames(styles.tiles, avatarImageClass)}>
        {pictures.map((picture, index) => (
          <div
            // biome-ignore lint/suspicious/noArrayIndexKey: two members can have the same picture
            key={index}
            className={styles.tile}
            style={{
              // `JSON.stringify` escapes quotes: the address can't end the `url()` and add other CSS.
              backgroundImage: `url(${JSON.stringify(getSizedImageUrl(picture, size))})`,
              ...avatarInlineStyles,
            }}
          />
        ))}
      </div>
    )
  return <UIAvatar {...avatar} size={size} className={avatarClass} avatarContent={content} />
}
