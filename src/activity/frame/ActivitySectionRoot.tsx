import type { ReactNode } from 'react'
import { classNames } from '@/ui/classNames'
import { PTR_GESTURE_RESTRICTED_ATTRIBUTE } from '@/ui/refresh/PTR_GESTURE_RESTRICTED_ATTRIBUTE'
import { TestListIds } from '@/ui/test-ids'
import styles from './ActivitySectionRoot.module.css'

interface Props {
  /** The section has a row that scrolls sideways, from edge to edge. Swipes in it must not pull to refresh. */
  hasHorizontalScroll?: boolean
  children: ReactNode
}

/** One section of the list of activities. */
export const ActivitySectionRoot = ({ hasHorizontalScroll, children }: Props) => (
  <section
    className={classNames(styles.section, hasHorizontalScroll ? styles.wide : styles.padded)}
    data-test-list-id={TestListIds.ActivitySectionRootTempId}
    {...(hasHorizontalScroll && { [PTR_GESTURE_RESTRICTED_ATTRIBUTE]: '' })}
  >
    {children}
  </section>
)
