import { type CSSProperties, type MouseEventHandler, type ReactNode, useRef } from 'react'
import { classNames } from '../classNames'
import { UIText } from '../text/UIText'
import styles from './AdjustableAvatarList.module.css'
import { layOutAvatars } from './layOutAvatars'
import { UIAvatar } from './UIAvatar'
import { UserAvatar, type UserAvatarProps } from './UserAvatar'
import { useContentWidth } from './useContentWidth'

interface Props {
  avatars: readonly UserAvatarProps[]
  /** In px, like `spaceBetween`. */
  avatarSize: number
  /** How many people the list stands for, when `avatars` are only the first of them. */
  numberOfAvatars?: number | null
  numberOfRows?: number
  /** Below 0, the avatars of a single row overlap. */
  spaceBetween?: number
  avatarStyle?: UserAvatarProps['avatarStyle']
  /** Takes the place of one more avatar, after everything else. */
  avatarLikeEndAdornment?: ReactNode
  /** Called when somebody taps the counter of those who don't fit. */
  onOverflowClick?: MouseEventHandler
  alignRight?: boolean
  className?: string
}

/** As many people as there is room for, and how many others there are. */
export function AdjustableAvatarList({
  avatars,
  avatarSize,
  numberOfAvatars,
  numberOfRows = 1,
  spaceBetween,
  avatarStyle,
  avatarLikeEndAdornment,
  onOverflowClick,
  alignRight = false,
  className,
}: Props) {
  const list = useRef<HTMLDivElement>(null)
  const gap = spaceBetween || 8
  const { shown, hidden } = layOutAvatars({
    width: useContentWidth(list),
    avatarSize,
    spaceBetween: gap,
    numberOfRows,
    total: numberOfAvatars || avatars.length,
    known: avatars.length,
    hasEndAdornment: Boolean(avatarLikeEndAdornment),
  })
  return (
    <div
      ref={list}
      className={classNames(
        styles.list,
        alignRight && styles.alignRight,
        gap < 0 && styles.overlapping,
        className,
      )}
      style={
        {
          '--gap': `${gap}px`,
          // Reserves the height, so that nothing below moves when the avatars appear.
          minHeight: avatars.length ? avatarSize : undefined,
        } as CSSProperties
      }
    >
      {avatars.slice(0, shown).map((avatar, index) => (
        <UserAvatar key={avatar.userId ?? index} {...avatar} size={avatarSize} avatarStyle={avatarStyle} />
      ))}
      {hidden > 0 && (
        <UIAvatar
          size={avatarSize}
          avatarStyle={avatarStyle}
          className={styles.counter}
          onClick={onOverflowClick}
          avatarContent={
            <UIText variant="body2" weight="bold" textOverflow="ellipsis" className={styles.count}>
              {hidden > 99 ? '99+' : `+${hidden}`}
            </UIText>
          }
        />
      )}
      {avatarLikeEndAdornment && (
        <div className={styles.end} style={{ width: avatarSize, height: avatarSize }}>
          {avatarLikeEndAdornment}
        </div>
      )}
    </div>
  )
}
