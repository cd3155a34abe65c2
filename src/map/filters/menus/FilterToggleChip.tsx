import type { ReactNode } from 'react'
import { UIText } from '@/ui/text/UIText'
import styles from './FilterToggleChip.module.css'

interface Props {
  toggled: boolean
  onClick: () => void
  children: ReactNode
}

/** Something small to choose, or not. */
export const FilterToggleChip = ({ toggled, onClick, children }: Props) => (
  <button type="button" aria-pressed={toggled} className={styles.chip} onClick={onClick}>
    <UIText variant="bodyMd" weight="bold" className={styles.label}>
      {children}
    </UIText>
  </button>
)
