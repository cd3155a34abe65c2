import type { ThemeColor } from '../text/ThemeColor'
import { UIText } from '../text/UIText'
import styles from './Field.module.css'

interface Props {
  color?: ThemeColor
  children: string
}

/** Stands above a field. Screen readers hear it as part of the field's own name. */
export const FieldLabel = ({ color = 'medium', children }: Props) => (
  <div className={styles.label} aria-hidden>
    <UIText weight="bold" color={color}>
      {children}
    </UIText>
  </div>
)
