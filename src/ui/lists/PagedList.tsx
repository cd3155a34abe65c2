import { type ReactNode, useCallback, useRef, useState } from 'react'
import { type QueryViewControls, useLoadAfter, useRefresh } from '@/core/graphql/QueryViewContext'
import { TimeMs } from '@/core/time/TimeMs'
import { ListViewport } from './ListViewport'

/** Each movement of a finger at the end would otherwise send a request to a backend that is failing. */
const REST_MS = 3 * TimeMs.SECOND

/** What a query returns for a `@connection`. */
export type Connection<Item> =
  { readonly edges?: ReadonlyArray<{ readonly node?: Item | null } | null> | null } | null | undefined

/** Relay reads this of every connection, but leaves it out of the types. */
interface WithPageInfo {
  pageInfo?: { hasNextPage?: boolean | null; endCursor?: string | null } | null
}

export interface PagedItems<Item> {
  connectionItems: Item[]
  /** Whether there are more items after these. */
  hasMore: boolean
  isLoadingMore: boolean
  /** Loads the list again from its first page, unless told otherwise. */
  reload: QueryViewControls['refresh']
  renderListViewport: (rows: ReactNode) => ReactNode
  getScrollableContainer: () => HTMLElement | null
}

interface Props<Item> {
  /** A `@connection` in the query of the nearest `QueryView`, with the variables `first` and `after`. */
  connection: Connection<Item>
  disablePagination?: boolean
  /** The class of the element that scrolls. */
  className?: string
  contentClassName?: string
  /** The estimated height of a row in pixels. With it, a new page of many rows doesn't make the list stutter. */
  rowHeight?: number
  children: (list: PagedItems<Item>) => ReactNode
}

/**
 * A long list that scrolls by itself, in a pane that doesn't. It loads its next page when a person is near the end, or
 * when its rows don't fill the view.
 */
export function PagedList<Item>({
  connection,
  disablePagination,
  className,
  contentClassName,
  rowHeight,
  children,
}: Props<Item>) {
  const refresh = useRefresh()
  const [loadAfter, waits] = useLoadAfter()
  const viewport = useRef<HTMLDivElement>(null)
  const getScrollableContainer = useCallback(() => viewport.current, [])
  const isBusy = useRef(false)
  const failedAt = useRef(-Infinity)
  const { hasNextPage, endCursor } = (connection as WithPageInfo | null | undefined)?.pageInfo ?? {}
  /** The cursor after which more items are being loaded. */
  const [loadingAfter, setLoadingAfter] = useState<string | null>(null)
  // The spinner goes in the same render in which the new rows come, or the list would briefly be shorter, and jump.
  if (loadingAfter !== null && loadingAfter !== endCursor) setLoadingAfter(null)

  const loadMore = async (isScrolling: boolean) => {
    if (isBusy.current || disablePagination || !hasNextPage || !endCursor) return
    if (isScrolling && performance.now() - failedAt.current < REST_MS) return
    isBusy.current = true
    setLoadingAfter(endCursor)
    // After a failure, the loaded rows stay, and a later scroll tries again.
    const outcome = await loadAfter(endCursor)
    isBusy.current = false
    if (outcome === 'failed') failedAt.current = performance.now()
    if (outcome !== 'loaded') setLoadingAfter(null)
  }

  return children({
    connectionItems: (connection?.edges ?? []).flatMap((edge) => edge?.node ?? []),
    hasMore: Boolean(hasNextPage && endCursor),
    isLoadingMore: Boolean(hasNextPage) && loadingAfter !== null,
    reload: refresh,
    renderListViewport: (rows) => (
      <ListViewport
        viewport={viewport}
        className={className}
        contentClassName={contentClassName}
        rowHeight={rowHeight}
        endCursor={endCursor}
        waits={waits}
        onNearEnd={loadMore}
      >
        {rows}
      </ListViewport>
    ),
    getScrollableContainer,
  })
}
