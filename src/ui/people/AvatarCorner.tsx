import type { ReactNode } from 'react'
import { classNames } from '../classNames'
import styles from './AvatarCorner.module.css'

export type AvatarPlacement = 'top-left' | 'top-right' | 'bottom-left' | 'bottom-right'

/** Centres something small on the edge of a round avatar. */
export const AvatarCorner = ({
  placement,
  children,
}: {
  placement: AvatarPlacement
  children: ReactNode
}) => <div className={classNames(styles.corner, styles[placement])}>{children}</div>
