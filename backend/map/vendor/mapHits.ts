const kept = new WeakSet<Event>()

export const TAPS = ['click', 'dblclick', 'contextmenu']
export const GESTURES = ['mousedown', 'touchstart', 'touchmove', 'touchend', 'pointerdown', 'wheel']

/** Marks what happens to an element as none of the map's business. */
export function preventMapHits(element: Element, names: string[]) {
  for (const name of names) element.addEventListener(name, (event) => kept.add(event), { passive: true })
}

/** Stops what was marked before it reaches the map. The page's own listeners have heard it by then. */
export function keepFromMap(panes: Element) {
  for (const name of [...TAPS, ...GESTURES]) {
    panes.addEventListener(name, (event) => kept.has(event) && event.stopPropagation(), { passive: true })
  }
}
