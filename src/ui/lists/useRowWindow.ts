import { sumBy } from 'es-toolkit'
import { type RefObject, useState } from 'react'

/** The window ends here until the list has been measured. */
const FIRST_END = 100
/** How far above and below the view rows keep their boxes, in pixels. A fast finger takes a moment to get there. */
const REACH_PX = 4000
/** How many rows the window moves by at a time, so that it seldom has to. */
const STEP = 20

interface Options {
  /** Contains the first rows, a gap, the rows of the window, and the other gap. */
  content: RefObject<HTMLElement | null>
  /** How many rows always have a box. */
  firstRows: number
  /** The estimated height of a row in pixels. Without it, every row has a box. */
  rowHeight?: number
}

/**
 * Thousands of boxes would slow down every change to a list, even if they are empty. So only the first rows and a
 * window of rows around the view have one each, and two gaps replace all the others.
 */
export function useRowWindow(keys: readonly string[], { content, firstRows, rowHeight }: Options) {
  const [borders, setBorders] = useState({ start: firstRows, end: FIRST_END })
  const { start, end } = rowHeight === undefined ? { start: firstRows, end: keys.length } : borders

  /** Heights of the rows that have been measured. */
  const [heights] = useState(() => new Map<string, number>())
  const getHeight = (key: string) => heights.get(key) ?? rowHeight
  const getGap = (from: number, to?: number) => sumBy(keys.slice(from, to), (key) => getHeight(key) ?? 0)

  /** Call this when the list was scrolled or has become longer. A hidden list stays as it is. */
  const moveWindow = (view: DOMRect) => {
    if (rowHeight === undefined || keys.length <= firstRows || !view.height) return
    const [gap, ...boxes] = [...content.current!.children].slice(firstRows, -1)
    const shown = keys.slice(start, end)
    for (const [place, key] of shown.entries()) heights.set(key, boxes[place]!.getBoundingClientRect().height)
    // The row with the keyboard focus keeps its box.
    const focusedKey = shown[boxes.findIndex((box) => box.contains(document.activeElement))]

    let bottom = gap!.getBoundingClientRect().top
    const isNear = (key: string) => {
      const top = bottom
      bottom += getHeight(key)!
      return (bottom > view.top - REACH_PX && top < view.bottom + REACH_PX) || key === focusedKey
    }
    const near = keys.slice(firstRows).map(isNear)
    const next = {
      start: firstRows + Math.floor(Math.max(near.indexOf(true), 0) / STEP) * STEP,
      end: firstRows + Math.ceil((near.lastIndexOf(true) + 1) / STEP) * STEP,
    }
    if (next.start !== start || next.end !== end) setBorders(next)
  }
  return { start, end, getHeight, getGap, moveWindow }
}
