import type { ReactNode } from 'react'
import type { ThemeColor } from '../text/ThemeColor'
import { UISpacer } from '../text/UISpacer'
import { UIText } from '../text/UIText'
import styles from './BadgeChip.module.css'

export interface BadgeChipProps {
  icon: ReactNode
  text: string
  color: ThemeColor | 'orvenda-orange'
  /** Between the badge and the text, in px. */
  spacerWidth?: number
}

/** A badge and what it stands for, in its colour. */
export const BadgeChip = ({ icon, text, color, spacerWidth = 4 }: BadgeChipProps) => (
  <span className={styles.chip}>
    {icon}
    <UISpacer w={spacerWidth} />
    <UIText variant="subtitle2" weight="bold" style={{ color: `var(--color-${color})` }}>
      {text}
    </UIText>
  </span>
)
