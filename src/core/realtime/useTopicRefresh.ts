import { useRef } from 'react'
import { type QueryViewControls, useRefresh } from '../graphql/QueryViewContext'
import { useQuillmarPage } from '../navigation/page/QuillmarPageContext'
import { useOnReturn } from '../state/useOnReturn'
import { usePushHandler } from './PushGatewayContext'
import { throttleRefresh } from './throttleRefresh'

type Refresh = QueryViewControls['refresh']

const pacedRefreshes = new WeakMap<Refresh, () => void>()

/** All components inside the same query share one. */
function getPacedRefresh(refresh: Refresh): () => void {
  const known = pacedRefreshes.get(refresh)
  if (known) return known
  const created = throttleRefresh(() => refresh({ force: true, keepsPages: true }))
  pacedRefreshes.set(refresh, created)
  return created
}

/**
 * Refreshes the surrounding query when pushes on the topic may have been lost, and whenever the returned function is
 * called, as `useRefreshOnPush` does for a push. The first call refreshes at once; all calls within the next second and
 * a half refresh once more. A page that is not in front waits until it is, unless it `updatesUnderSlides` because what
 * lies over it depends on it.
 */
export function useTopicRefresh(
  topicId: string | null | undefined,
  { updatesUnderSlides = false } = {},
): () => void {
  const refresh = useRefresh()
  const { isInteractive, isActivePage } = useQuillmarPage()
  const canRefresh = updatesUnderSlides ? isActivePage : isInteractive
  const isDue = useRef(false)

  const update = () => {
    isDue.current = !canRefresh
    if (canRefresh) getPacedRefresh(refresh)()
  }
  usePushHandler(topicId, 'MISSED_PUSHES', update)
  useOnReturn(canRefresh, () => {
    if (isDue.current) update()
  })
  return update
}
