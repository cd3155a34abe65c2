import type { ReactNode } from 'react'
import styles from './CardRow.module.css'

interface Props {
  /** For screen readers: what the cards are. */
  label: string
  /** `li` elements. */
  children: ReactNode
  /** Shown after the last card. */
  end?: ReactNode
  dataTestId?: string
}

/** A row of cards that scrolls sideways. The next card is partly visible. */
export const CardRow = ({ label, children, end, dataTestId }: Props) => (
  <ul className={styles.row} aria-label={label} data-test-id={dataTestId}>
    {children}
    {end && <li className={styles.end}>{end}</li>}
  </ul>
)
