import { classNames } from '../classNames'
import { TestIds } from '../test-ids'
import type { ThemeColor } from './ThemeColor'
import styles from './UISpinner.module.css'

export const DEFAULT_SPINNER_SIZE = 24

interface Props {
  /** In pixels. */
  size?: number
  /** Without a colour the spinner takes that of the text around it. */
  color?: ThemeColor
  className?: string
}

export const UISpinner = ({ size = DEFAULT_SPINNER_SIZE, color, className }: Props) => (
  <span
    className={classNames(styles.spinner, className)}
    style={{ width: size, height: size, color: color && `var(--color-${color})` }}
    data-test-id={TestIds.IonSpinnerId}
  >
    <svg viewBox="0 0 64 64" className={styles.turning} aria-hidden>
      <circle cx="32" cy="32" r="26" />
    </svg>
  </span>
)
