import { sortBy } from 'es-toolkit'
import { Group } from 'three'
import type { LatLng } from '@/core/geo/LatLng'
import { isOnMap, metersPerTile, toScene, type View, zoomForRadius } from '../tiles/tileMath'

/** From farther away, so many things would be in view that none could be told from another. */
const FIRST_ZOOM = 10
const MOST_IN_VIEW = 1000

export interface MapPoint extends LatLng {
  /** The size of what stands there. */
  meters: number
  /** The least size, as a part of the width of the tiles in view. */
  min: number
}

interface Placed extends MapPoint {
  /** Decides which points are left out where there are too many. It stays, so that they don't flicker. */
  order: number
}

/** Things at places of the land: each group is moved and scaled with the view, and hidden outside of it. */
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
      // A scale of 0 has no way back to the shape of a thing, of which the library warns.
      group.scale.setScalar(size || Number.MIN_VALUE)
      inView.push([group, point])
    }
    const shown = inView.length > MOST_IN_VIEW ? sortBy(inView, [([, { order }]) => order]) : inView
    for (const [group] of shown.slice(0, MOST_IN_VIEW)) group.visible = true
  }
}
