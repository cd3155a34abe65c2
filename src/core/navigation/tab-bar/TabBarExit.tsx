import { useContext, useEffect } from 'react'
import { ExitInvalidationContext } from './ExitInvalidationContext'

export const TAB_BAR_EXIT_ATTRIBUTE = 'data-attr-main-fabs-exit'
export const TAB_BAR_EXIT_VALUE = 'main-fabs-exit'
export const TAB_BAR_PRIORITY_ATTRIBUTE = 'data-attr-priority'

export const TabBarExitRank = { INACTIVE: 5, INACTIVE_ROOT: 6, ACTIVE: 10 } as const

interface Props {
  isActive: boolean
  rankWhenActive?: number
  className?: string
}

/** A dock for the floating tab bar, which moves to the one with the highest rank. */
export function TabBarExit({ isActive, rankWhenActive = TabBarExitRank.ACTIVE, className }: Props) {
  const { invalidateCurrentExit } = useContext(ExitInvalidationContext)
  // biome-ignore lint/correctness/useExhaustiveDependencies: each change of the rank is announced
  useEffect(() => invalidateCurrentExit(), [isActive, invalidateCurrentExit])
  const marks = {
    [TAB_BAR_EXIT_ATTRIBUTE]: TAB_BAR_EXIT_VALUE,
    [TAB_BAR_PRIORITY_ATTRIBUTE]: isActive ? rankWhenActive : TabBarExitRank.INACTIVE,
  }
  return <div className={className} {...marks} />
}
