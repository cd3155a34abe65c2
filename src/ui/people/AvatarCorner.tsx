import type { ReactNode } from 'react'
import { classNames } from '../classNames'
import styles from './AvatarCorner.module.css'

export type AvatarPlacement = 'top-left' | 'top-right' | 'bottom-left' | 'bottom-right'

/** Centres something small on the circle of the avatar that it lies over. */
export const AvatarCorner = ({
  placement,
  children,
}: {
  placement: AvatarPlacement
  children: ReactNode
}) => <div className={classNames(styles.corner, styles[placement])}>{children}</div>
