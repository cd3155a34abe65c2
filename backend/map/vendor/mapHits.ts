const kept = new WeakSet<Event>()

export const TAPS = ['click', 'dblclick', 'contextmenu']
export const GESTURES = ['mousedown', 'touchstart', 'touchmove', 'touchend', 'pointerdown', 'wheel']

/** Marks events of an element that must not reach the map. */
export function preventMapHits(element: Element, names: string[]) {
  for (const name of names) element.addEventListener(name, (event) => kept.add(event), { passive: true })
}

/** Stops marked events before they reach the map, but after the page's own listeners have got them. */
export function keepFromMap(panes: Element) {
  for (const name of [...TAPS, ...GESTURES]) {
    panes.addEventListener(name, (event) => kept.has(event) && event.stopPropagation(), { passive: true })
  }
}
