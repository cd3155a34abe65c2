import type { ReactNode } from 'react'
import type { ThemeColor } from '../text/ThemeColor'
import { UIText } from '../text/UIText'
import styles from './Field.module.css'

interface Props {
  /** The id of the field. */
  htmlFor: string
  color?: ThemeColor
  children: ReactNode
}

/** Stands above a field. */
export const FieldLabel = ({ htmlFor, color = 'medium', children }: Props) => (
  <label htmlFor={htmlFor} className={styles.label}>
    <UIText weight="bold" color={color}>
      {children}
    </UIText>
  </label>
)
