import type { Group } from 'three'
import type { SceneMap } from '../scene/SceneMap'
import { isOnMap } from '../tiles/tileMath'
import type { ComponentLife, Entity, Schema } from './framework'
import { awaitSceneMap, type LatLngData, NOWHERE } from './MapEntity'

export const MAP_POINT = 'glenmora-map-point'

interface MapPointData extends LatLngData {
  /** How many metres on the ground a length of 1 in the element's content covers. */
  meters: number
  /** The minimum size, as a fraction of a tile's width. */
  min: number
}

export const MAP_POINT_SCHEMA: Schema<MapPointData> = {
  latLng: NOWHERE,
  meters: { default: 1 },
  min: { default: 0 },
}

/** Keeps an element inside the map's element at its place. */
export class MapPointEntity implements ComponentLife<MapPointData> {
  private map?: SceneMap
  private group?: Group
  private data?: MapPointData
  private readonly stopWaiting: () => void

  constructor(private readonly element: Entity) {
    this.stopWaiting = awaitSceneMap(element.parentElement as Entity, (map) => {
      this.map = map
      this.place()
    })
  }

  update(data: MapPointData): void {
    this.data = data
    this.place()
  }

  private place(): void {
    if (!this.map || !this.data) return
    const { latLng, meters, min } = this.data
    const { x: lat, y: lng } = latLng
    if (!isOnMap({ lat, lng })) {
      console.warn('<glenmora-map-point> missing or invalid lat/lng')
    } else if (this.group) {
      this.map.mapPointUpdate(this.group, lat, lng, meters, min)
    } else {
      this.group = this.map.mapPointAdd(lat, lng, meters, min)
      this.group.add(this.element.object3D)
    }
  }

  remove(): void {
    this.stopWaiting()
    if (!this.group) return
    this.map?.mapPointRemove(this.group)
    this.group.remove(this.element.object3D)
    const parent = this.element.parentElement as Entity | null
    parent?.object3D.add(this.element.object3D)
  }
}
