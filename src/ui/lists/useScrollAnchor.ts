import { minBy } from 'es-toolkit'
import { type RefObject, useLayoutEffect } from 'react'

interface Seen {
  scrollTop: number
  /** How many pixels the list was too short to keep the place. */
  missing: number
  /** What was in view, with its distance from the start of the content in pixels. */
  places: Map<Element, number>
}

/** What somebody saw last, by the element that scrolls. */
const seen = new WeakMap<Element, Seen>()

const getPlace = (view: Element, part: Element) =>
  part.getBoundingClientRect().top - view.getBoundingClientRect().top + view.scrollTop

/** A gap between rows, or a row that has yet to be drawn. */
const EMPTY = '[data-gap], [data-undrawn]'

const MANY_ROWS = 100

/** Finds the index of the first part that passes, by binary search. All parts after it have to pass as well. */
function findBorder(parts: readonly Element[], passes: (place: DOMRect) => boolean): number {
  let first = 0
  let end = parts.length
  while (first < end) {
    const middle = Math.floor((first + end) / 2)
    if (passes(parts[middle]!.getBoundingClientRect())) end = middle
    else first = middle + 1
  }
  return first
}

/** Of a row that starts above the view, only the parts that start in view count: the row may still grow above them. */
function findPlaces(view: Element) {
  const places = new Map<Element, number>()
  const { top: start, bottom: end } = view.getBoundingClientRect()
  const visit = (part: Element) => {
    const { top, bottom } = part.getBoundingClientRect()
    // Nobody reads an empty part. Its edges move on their own when rows are added to a gap, or rendered.
    if (bottom <= start || top >= end || part.matches(EMPTY)) return
    // Sticky parts move along with the view.
    if (getComputedStyle(part).position === 'sticky') return
    if (top >= start && !part.querySelector(EMPTY)) places.set(part, getPlace(view, part))
    else visitParts(part)
  }
  const visitParts = ({ children }: Element) => {
    const parts = Array.from(children)
    if (parts.length <= MANY_ROWS) return parts.forEach(visit)
    // Measuring thousands of rows on each scroll would make it stutter. They are ordered from top to bottom.
    parts
      .slice(
        findBorder(parts, ({ bottom }) => bottom > start),
        findBorder(parts, ({ top }) => top >= end),
      )
      .forEach(visit)
  }
  visitParts(view)
  return places
}

function keepPlace(view: Element) {
  const { scrollTop, clientHeight, scrollHeight } = view
  // A hidden page has no places, and will be shown as it was.
  if (!clientHeight) return
  const last = seen.get(view)
  const parts = [...(last?.places ?? [])].filter(([part]) => part.isConnected)
  const shifts = parts.map(([part, place]) => getPlace(view, part) - place)
  // The smallest shift counts: a row that has moved within the list must not move the view.
  const shift = Math.round(minBy(shifts, Math.abs) ?? 0)
  // At the end of a list that has become shorter, the browser itself has scrolled back.
  const isAtEnd = scrollTop + clientHeight >= scrollHeight - 1
  const start = isAtEnd ? Math.max(scrollTop, last?.scrollTop ?? 0) : scrollTop
  // The view moves the rest of the way once the list is longer, unless somebody has scrolled in the meantime.
  const distance = scrollTop > 0 ? shift + (start === last?.scrollTop ? last.missing : 0) : 0
  if (distance) view.scrollTop = start + distance
  const missing = distance > 0 ? Math.max(Math.floor(start + distance - view.scrollTop), 0) : 0
  seen.set(view, { scrollTop: view.scrollTop, missing, places: findPlaces(view) })
}

/** Call this when a row has changed its height. Does nothing if the browser itself keeps the place. */
export function restoreScrollAnchor(view: Element): void {
  if (seen.has(view)) keepPlace(view)
}

/** Scrolls to where another list begins, or was left. What was in view before doesn't keep its place. */
export function scrollWithoutAnchor(view: Element, place: number): void {
  seen.delete(view)
  view.scrollTop = place
}

/**
 * Keeps what somebody is reading in place when rows above it appear, disappear or grow. Most browsers do that by
 * themselves, but those on iPhones don't. And all of them lose the place when a row moves to the top, since React then
 * removes the rows before it and puts them back: a list with `movingRows` needs this everywhere.
 */
export function useScrollAnchor(viewport: RefObject<HTMLElement | null>, { movingRows = false } = {}): void {
  // Runs after each change of the list, since its height stays the same if rows only change their order.
  useLayoutEffect(() => {
    const view = viewport.current
    if (!view || (!movingRows && CSS.supports('overflow-anchor', 'auto'))) return
    view.style.setProperty('overflow-anchor', 'none')
    const follow = () => keepPlace(view)
    view.addEventListener('scroll', follow, { passive: true })
    // The observer also calls at the start, before anything is painted.
    const observer = new ResizeObserver(follow)
    for (const content of view.children) observer.observe(content)
    return () => {
      view.removeEventListener('scroll', follow)
      observer.disconnect()
    }
  })
}
