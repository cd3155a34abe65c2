import { classNames } from '../classNames'
import styles from './RadioMark.module.css'

interface Props {
  isSelected: boolean
  color?: 'light' | 'primary'
}

/** Shows whether a row is selected. Screen readers get that from the row itself. */
export const RadioMark = ({ isSelected, color = 'light' }: Props) => (
  <span aria-hidden className={classNames(styles.mark, styles[color])}>
    {isSelected && <span className={styles.disc} />}
  </span>
)
