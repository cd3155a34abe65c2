import { Group } from 'three'
import { EventEmitter } from '@/core/events/EventEmitter'
import type { TileStyle } from '@/glenmora-maps/tile-worker/TileStyle'
import { attachMapGestures } from '../gestures/attachMapGestures'
import type { LabelStyle } from '../labels/LabelStyle'
import { TileLabels } from '../labels/TileLabels'
import { holdTiles } from '../tiles/holdTiles'
import { isOnMap, isRadius, LAST_LATITUDE, type View, type ViewReach, zoomForRadius } from '../tiles/tileMath'
import { GroundTiles } from './GroundTiles'
import { MapPoints } from './MapPoints'
import { DEFAULT_MAP_MATERIALS, type LayerMaterials } from './materials'

/** The ground all around, as far as the radius reaches. */
const AROUND: ViewReach = { west: 1, east: 1, north: 1, south: 1 }

const logInvalidPlace = (lat: number, lng: number, use: string): void =>
  console.error(
    `Invalid lat: ${lat}, lng: ${lng} for ${use}, lat must be in +/- ${LAST_LATITUDE}, lng in +/- 180`,
  )

type ListenerKind = 'idle' | 'click' | 'drag'

/**
 * The land around a place, for any scene: its middle is the origin, its radius is 1, x points east, y up and z south.
 * Other sites call this, too, so it reports invalid values in the console.
 */
export class SceneMap {
  private readonly root = new Group()
  private readonly points = new MapPoints()
  private readonly events = new EventEmitter()
  private readonly labels = new TileLabels(() => this.setStyle(this.style))
  private readonly ground: GroundTiles
  private style: Partial<TileStyle & LabelStyle> = {}
  private tiles = holdTiles({}, () => this.refresh())
  private shown: View = { lat: Number.NaN, lng: Number.NaN, radius: 1000 }
  private reach = AROUND
  private isStale = false
  private stopGestures = () => {}

  /** `onStale` is called when the next `tick` is going to change something. */
  constructor(private readonly onStale: () => void = () => {}) {
    this.ground = new GroundTiles(this.tiles, DEFAULT_MAP_MATERIALS, this.labels)
    this.root.add(this.ground, this.points)
  }

  private refresh(): void {
    this.isStale = true
    this.onStale()
  }

  /** What to put into the scene. */
  map = (): Group => this.root

  currentView = (): View => this.shown

  getZoom = (): number => zoomForRadius(this.shown)

  show(view: View): void {
    this.shown = view
    this.refresh()
  }

  view(lat: number, lng: number): void {
    if (isOnMap({ lat, lng })) this.show({ ...this.shown, lat, lng })
    else logInvalidPlace(lat, lng, 'view')
  }

  /** In metres. */
  viewRadius(radius: number): void {
    if (isRadius(radius)) this.show({ ...this.shown, radius })
    else console.error('Invalid radius:', radius)
  }

  /** Says how much of the ground the camera sees. */
  setReach(reach: ViewReach): void {
    this.reach = reach
    this.refresh()
  }

  /** Layers that are left out get their default material again. */
  setMaterials(materials: Partial<LayerMaterials>): this {
    this.ground.setMaterials({ ...DEFAULT_MAP_MATERIALS, ...materials })
    this.onStale()
    return this
  }

  /** Anything left out gets its default again. The former ground stays until the new one has been built. */
  setStyle(style: Partial<TileStyle & LabelStyle>): this {
    const former = this.tiles
    this.style = style
    this.labels.setStyle(style)
    this.tiles = holdTiles(style, () => this.refresh())
    this.ground.setSource(this.tiles)
    former.release()
    this.refresh()
    return this
  }

  /**
   * Returns a group that stays at a place. A length of 1 in it covers `meters` on the ground, but at least `min` times
   * the width of a tile.
   */
  mapPointAdd(lat: number, lng: number, meters: number, min: number): Group {
    if (!isOnMap({ lat, lng })) logInvalidPlace(lat, lng, 'map point')
    this.refresh()
    return this.points.addPoint({ lat, lng, meters, min })
  }

  mapPointUpdate(group: Group, lat: number, lng: number, meters: number, min: number): void {
    if (!isOnMap({ lat, lng })) logInvalidPlace(lat, lng, 'map point')
    if (this.points.updatePoint(group, { lat, lng, meters, min })) this.refresh()
    else console.error('Updating non-map-point')
  }

  mapPointRemove(group: Group): void {
    this.points.removePoint(group)
    this.onStale()
  }

  addListener = (kind: ListenerKind, listener: (event?: object) => void): void =>
    this.events.on(kind, listener)
  removeListener = (kind: ListenerKind, listener: (event?: object) => void): void =>
    this.events.off(kind, listener)

  /** With the kind "map", gestures on an element move the map. "none" ends that. */
  setGestureHandler(element: HTMLElement, kind: string): void {
    this.stopGestures()
    this.stopGestures = kind === 'map' ? attachMapGestures(element, this, this.events) : () => {}
    if (kind !== 'map' && kind !== 'none') console.error('Invalid Gesture Handler')
  }

  /** Call it when the WebGL context is lost: what was in it can no longer be freed once there is a new one. */
  forgetContext(): void {
    this.ground.dropAll()
    this.refresh()
  }

  /** Call it in every frame. */
  tick(): void {
    if (!this.isStale || !isOnMap(this.shown)) return
    this.isStale = false
    this.ground.show(this.shown, this.reach)
    this.points.show(this.shown)
  }

  /** Frees what the map uses. */
  end(): void {
    this.stopGestures()
    this.root.removeFromParent()
    this.labels.end()
    this.ground.dropAll()
    this.tiles.release()
  }
}
