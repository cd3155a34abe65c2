import { clamp } from 'es-toolkit'
import type { EventEmitter } from '@/core/events/EventEmitter'
import { fromScene, LAST_LATITUDE, type View } from '../tiles/tileMath'
import { listenToGestures } from './listenToGestures'

const NEAREST_RADIUS = 80
const FARTHEST_RADIUS = 80_000

interface MovedMap {
  currentView(): View
  view(lat: number, lng: number): void
  viewRadius(radius: number): void
}

/**
 * Lets gestures on an element move a scene's map. The scene's camera isn't known here, so the shorter side of the
 * element is taken to show twice the radius. The returned function stops that.
 */
export function attachMapGestures(element: HTMLElement, map: MovedMap, events: EventEmitter): () => void {
  let held = { x: 0, y: 0, view: map.currentView() }
  return listenToGestures(element, {
    press() {},
    startDrag(at) {
      held = { ...at, view: map.currentView() }
    },
    drag(to) {
      const radius = Math.min(element.clientWidth, element.clientHeight) / 2
      const way = { x: (held.x - to.x) / radius, y: (held.y - to.y) / radius }
      const { lat, lng } = fromScene(way, held.view)
      map.view(clamp(lat, -LAST_LATITUDE, LAST_LATITUDE), lng)
      events.dispatch('drag')
    },
    zoom(factor) {
      map.viewRadius(clamp(map.currentView().radius / factor, NEAREST_RADIUS, FARTHEST_RADIUS))
      events.dispatch('drag')
    },
    endGesture: () => events.dispatch('idle'),
    tap({ x, y }) {
      const { clientWidth, clientHeight } = element
      const clickData = { x, y, relativeX: x / clientWidth, relativeY: y / clientHeight }
      events.dispatch('click', { clickData })
    },
  })
}
