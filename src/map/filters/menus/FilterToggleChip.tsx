import type { ReactNode } from 'react'
import { UIText } from '@/ui/text/UIText'
import styles from './FilterToggleChip.module.css'

interface Props {
  toggled: boolean
  onClick: () => void
  children: ReactNode
}

/** A small button that switches a choice on or off. */
export const FilterToggleChip = ({ toggled, onClick, children }: Props) => (
  <button type="button" aria-pressed={toggled} className={styles.chip} onClick={onClick}>
    <UIText variant="bodyMd" className={styles.label}>
      {children}
    </UIText>
  </button>
)
