import { useLayoutEffect } from 'react'
import { NavigationType, useNavigationType } from 'react-router'
import { useRouter } from '@/core/navigation/useRouter'
import type { PagedItems } from '@/ui/lists/PagedList'
import { scrollWithoutAnchor } from '@/ui/lists/useScrollAnchor'

/** Scrolls the list to the newest notifications when a tap on one of the phone's leads there. */
export function NewestOnTap({ getScrollableContainer }: Pick<PagedItems<unknown>, 'getScrollableContainer'>) {
  const { location } = useRouter()
  const isStep = useNavigationType() === NavigationType.Pop
  // biome-ignore lint/correctness/useExhaustiveDependencies: every tap counts, even if the page is already open
  useLayoutEffect(() => {
    const view = getScrollableContainer()
    if (view && !isStep && location.state?.goBackOnClose) scrollWithoutAnchor(view, 0)
  }, [location])
  return null
}
