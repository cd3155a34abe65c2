import { classNames } from '@/ui/classNames'
import styles from './markerRings.module.css'

export interface MarkerRings {
  isSelected?: boolean
  /** Adds a pulsing ring, for places where something is going on. */
  isFlaring?: boolean
  /** Makes the ring pulse faster, for places where a lot is going on. */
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
