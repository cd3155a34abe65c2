import { CountBadge } from '@/ui/badges/CountBadge'
import { classNames } from '@/ui/classNames'
import styles from './MarkerCount.module.css'

interface Props {
  count: number
  /** The corner on the right side of the marker. */
  corner?: 'top' | 'bottom'
}

/** How many there are of something, at a corner of a marker. */
export const MarkerCount = ({ count, corner = 'bottom' }: Props) => (
  <CountBadge count={count} className={classNames(styles.count, styles[corner])} />
)
