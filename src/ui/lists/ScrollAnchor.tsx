import { minBy } from 'es-toolkit'
import { Component, type ReactNode, type RefObject } from 'react'

interface Props {
  viewport: RefObject<HTMLElement | null>
  /** The element whose children are the rows. */
  content: RefObject<HTMLElement | null>
  children: ReactNode
}

type Place = [row: HTMLElement, top: number]

/**
 * Keeps the visible rows in place when rows above them are added or removed. Most browsers do so, those of iPhones
 * don't. It is a class because only `getSnapshotBeforeUpdate` can measure right before a change.
 */
export class ScrollAnchor extends Component<Props> {
  override getSnapshotBeforeUpdate(): Place[] {
    const view = this.props.viewport.current
    if (!view?.scrollTop || CSS.supports('overflow-anchor', 'auto')) return []
    const rows = [...this.props.content.current!.children] as HTMLElement[]
    const start = rows[0]?.offsetTop ?? 0
    return rows
      .map((row): Place => [row, row.offsetTop])
      .filter(([row, top]) => {
        const place = top - start - view.scrollTop
        return place + row.offsetHeight > 0 && place < view.clientHeight
      })
  }

  override componentDidUpdate(_props: Props, _state: unknown, seen: Place[]): void {
    const shifts = seen.filter(([row]) => row.isConnected).map(([row, top]) => row.offsetTop - top)
    // The smallest shift counts: a row that has moved within the list must not move the view.
    const shift = minBy(shifts, Math.abs)
    if (shift) this.props.viewport.current!.scrollTop += shift
  }

  override render() {
    return this.props.children
  }
}
