import type { ThemeColor } from '../text/ThemeColor'
import { UIText } from '../text/UIText'
import styles from './Field.module.css'

interface Props {
  color?: ThemeColor
  children: string
}

/** The label above a field. Screen readers skip it, as they read the same text from the field's `aria-label`. */
export const FieldLabel = ({ color = 'medium', children }: Props) => (
  <div className={styles.label} aria-hidden>
    <UIText weight="bold" color={color}>
      {children}
    </UIText>
  </div>
)
