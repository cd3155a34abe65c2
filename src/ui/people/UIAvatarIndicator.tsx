import type { ReactNode } from 'react'
import { AvatarCorner, type AvatarPlacement } from './AvatarCorner'
import { DEFAULT_AVATAR_SIZE, type UIAvatarProps } from './UIAvatar'
import styles from './UIAvatarIndicator.module.css'

export interface AvatarIndicatorOptions extends Pick<UIAvatarProps, 'size' | 'avatarStyle'> {
  placement?: AvatarPlacement
  renderIndicator?: () => ReactNode
}

interface Props extends AvatarIndicatorOptions {
  children: ReactNode
}

/** Shows an indicator over its avatar if that is round. */
export const UIAvatarIndicator = ({
  size = DEFAULT_AVATAR_SIZE,
  avatarStyle = 'circle',
  placement = 'top-right',
  renderIndicator,
  children,
}: Props) => (
  <div className={styles.box} style={{ width: size, height: size }}>
    {children}
    {renderIndicator && avatarStyle === 'circle' && (
      <AvatarCorner placement={placement}>{renderIndicator()}</AvatarCorner>
    )}
  </div>
)
