import { type ReactNode, useRef, useState } from 'react'
import { type QueryViewControls, useLoadAfter, useRefresh } from '@/core/graphql/QueryViewContext'
import { ListViewport } from './ListViewport'

/** What a query gives for a `@connection`. */
export type Connection<Item> =
  { readonly edges?: ReadonlyArray<{ readonly node?: Item | null } | null> | null } | null | undefined

/** Relay reads this of every connection, but leaves it out of the types. */
interface WithPageInfo {
  pageInfo?: { hasNextPage?: boolean | null; endCursor?: string | null } | null
}

export interface PagedItems<Item> {
  connectionItems: Item[]
  /** Whether the list goes on after these. */
  hasMore: boolean
  isLoadingMore: boolean
  /** Loads the list again from its first page, unless told otherwise. */
  reload: QueryViewControls['refresh']
  renderListViewport: (rows: ReactNode) => ReactNode
  getScrollableContainer: () => HTMLElement | null
}

interface Props<Item> {
  /** A `@connection` that stands in the query of the nearest `QueryView`, with the variables `first` and `after`. */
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
 * A long list that scrolls itself, in a pane that does not, and loads its next page when a person is near the end, or
 * when too little shows to fill the view.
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
  const isBusy = useRef(false)
  const { hasNextPage, endCursor } = (connection as WithPageInfo | null | undefined)?.pageInfo ?? {}
  /** The end of the list from which it is loading more. */
  const [loadingAfter, setLoadingAfter] = useState<string | null>(null)
  // The spinner leaves together with the new rows' coming. Without it, the list would be shorter for a moment, and move.
  if (loadingAfter !== null && loadingAfter !== endCursor) setLoadingAfter(null)

  const loadMore = async () => {
    if (isBusy.current || disablePagination || !hasNextPage || !endCursor) return
    isBusy.current = true
    setLoadingAfter(endCursor)
    // After a failure, the loaded rows stay, and the next scrolling tries again.
    const hasLoaded = await loadAfter(endCursor)
    isBusy.current = false
    if (!hasLoaded) setLoadingAfter(null)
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
    getScrollableContainer: () => viewport.current,
  })
}
