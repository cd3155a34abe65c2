import type { ReactNode } from 'react'
import { UILink } from '../links/UILink'
import { UIClickable } from '../menus/UIClickable'
import type { ThemeColor } from '../text/ThemeColor'
import styles from './CardAction.module.css'

interface Props {
  color?: ThemeColor
  /** A tap also leads there. */
  href?: string
  onClick: () => void
  children: ReactNode
}

/** A block at the foot of a card: a button, or a link when it leads somewhere. */
export const CardAction = ({ color, href, onClick, children }: Props) =>
  href ? (
    <UILink href={href} className={styles.link} onClick={onClick}>
      <UIClickable color={color} className={styles.block}>
        {children}
      </UIClickable>
    </UILink>
  ) : (
    <UIClickable color={color} className={styles.block} onClick={onClick}>
      {children}
    </UIClickable>
  )
