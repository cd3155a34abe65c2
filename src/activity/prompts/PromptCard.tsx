import type { ReactNode } from 'react'
import { classNames } from '@/ui/classNames'
import { UIClickable } from '@/ui/menus/UIClickable'
import styles from './PromptCard.module.css'

interface Props {
  icon: ReactNode
  justifyContent: 'left' | 'center'
  onClick: () => void
  children: ReactNode
}

/** A line at the top of the list that opens a dialog. */
export const PromptCard = ({ icon, justifyContent, onClick, children }: Props) => (
  <UIClickable className={classNames(styles.card, styles[justifyContent])} onClick={onClick}>
    <span className={styles.icon}>{icon}</span>
    {children}
  </UIClickable>
)
