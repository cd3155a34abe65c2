import { sortBy } from 'es-toolkit'
import { Group } from 'three'
import type { LatLng } from '@/core/geo/LatLng'
import { isOnMap, metersPerTile, toScene, type View, zoomForRadius } from '../tiles/tileMath'

/** From farther away, there would be too many things in view to tell them apart. */
const FIRST_ZOOM = 10
const MAX_IN_VIEW = 1000

export interface MapPoint extends LatLng {
  /** How many metres on the ground a length of 1 in the group covers. */
  meters: number
  /** The minimum size, as a fraction of the width of the tiles in view. */
  min: number
}

interface Placed extends MapPoint {
  /** Decides which points are left out when there are too many. It never changes, so that they don't flicker. */
  order: number
}

/** Things at places on the ground: each group moves and scales with the view, and is hidden outside it. */
export class MapPoints extends Group {
  private readonly points = new Map<Group, Placed>()

  addPoint(point: MapPoint): Group {
    const group = new Group()
    group.visible = false
    this.points.set(group, { ...point, order: Math.random() })
    this.add(group)
    return group
  }

  /** Returns false for a group that isn't from here. */
  updatePoint(group: Group, point: MapPoint): boolean {
    const placed = this.points.get(group)
    if (placed) this.points.set(group, { ...placed, ...point })
    return placed !== undefined
  }

  removePoint(group: Group): void {
    this.points.delete(group)
    this.remove(group)
  }

  show(view: View): void {
    const zoom = zoomForRadius(view)
    const tileSize = metersPerTile(zoom, view.lat) / view.radius
    const inView: [Group, Placed][] = []
    for (const [group, point] of this.points) {
      const { x, y } = toScene(point, view)
      group.visible = false
      if (zoom < FIRST_ZOOM || !isOnMap(point) || Math.hypot(x, y) > 1) continue
      const size = tileSize * Math.max(point.meters / metersPerTile(zoom, point.lat), point.min)
      group.position.set(x, 0, y)
      // The library warns about a scale of 0, which can't be inverted.
      group.scale.setScalar(size || Number.MIN_VALUE)
      inView.push([group, point])
    }
    const shown = inView.length > MAX_IN_VIEW ? sortBy(inView, [([, { order }]) => order]) : inView
    for (const [group] of shown.slice(0, MAX_IN_VIEW)) group.visible = true
  }
}
