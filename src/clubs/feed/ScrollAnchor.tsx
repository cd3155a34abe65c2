import { useLayoutEffect, useRef } from 'react'

interface Props {
  getViewport: () => HTMLElement | null
  /** Of the rows, as they stand below the list's first one. */
  ids: readonly string[]
}

/** Keeps what somebody reads in its place when rows come in above. Most browsers do so, those of iPhones don't. */
export function ScrollAnchor({ getViewport, ids }: Props) {
  const formerFirst = useRef(ids[0])
  useLayoutEffect(() => {
    const newRows = ids.indexOf(formerFirst.current ?? '')
    formerFirst.current = ids[0]
    const viewport = getViewport()
    if (newRows < 1 || !viewport?.scrollTop || CSS.supports('overflow-anchor', 'auto')) return
    const rows = viewport.firstElementChild!.children as HTMLCollectionOf<HTMLElement>
    viewport.scrollTop += rows[newRows + 1]!.offsetTop - rows[1]!.offsetTop
  })
  return null
}
