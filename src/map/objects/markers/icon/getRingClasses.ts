import { classNames } from '@/ui/classNames'
import styles from './markerRings.module.css'

export interface MarkerRings {
  isSelected?: boolean
  /** Something goes on there. */
  isFlaring?: boolean
  /** Very much goes on there. */
  isFastFlaring?: boolean
}

/** The classes of a round element with the rings that every marker has around it. */
export const getRingClasses = ({ isSelected, isFlaring, isFastFlaring }: MarkerRings): string =>
  classNames(
    styles.round,
    isSelected && styles.selected,
    isFlaring && styles.flaring,
    isFastFlaring && styles.fast,
  )
