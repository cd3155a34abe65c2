import type { ComponentProps } from 'react'
import { lazyPart } from '@/core/loading/lazyPart'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'

const ClubEventMemberPicker = lazyPart(
  () => import('@/clubs/members/ClubEventMemberPicker'),
  UIDelayedSpinner,
)

/** Loads its code when it is first rendered. */
export const LazyMemberPicker = (props: ComponentProps<typeof ClubEventMemberPicker>) => (
  <UIErrorBoundary>
    <ClubEventMemberPicker {...props} />
  </UIErrorBoundary>
)
