import type { ReactNode } from 'react'
import { classNames } from '@/ui/classNames'
import styles from './CardSurface.module.css'

interface Props {
  /** A tap anywhere but on the card's controls. Give the card a control that does the same, for the keyboard. */
  onClick?: () => void
  className?: string
  children: ReactNode
}

/** The frame that all cards of map objects share. */
export const CardSurface = ({ onClick, className, children }: Props) => (
  // biome-ignore lint/a11y/noStaticElementInteractions: people who use the keyboard have the controls inside
  // biome-ignore lint/a11y/useKeyWithClickEvents: as above
  <div
    className={classNames(styles.card, className)}
    // React also bubbles clicks from dialogs that the card has opened through a portal.
    onClick={({ currentTarget, target }) => currentTarget.contains(target as Node) && onClick?.()}
  >
    {children}
  </div>
)
