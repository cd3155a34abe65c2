import { clamp } from 'es-toolkit'
import type { MapBounds } from '@/core/geo/bounds'
import type { LatLng } from '@/core/geo/LatLng'
import { fromWorldPixel, type Point, toWorldPixel } from '@/core/geo/mercator'
import { wrapLongitude } from '@/core/geo/wrapLongitude'
import { prefersReducedMotion } from '@/ui/motion/motion'
import type { MapControlPosition } from '../../controls/MapControlPosition'
import { Glide } from '../../glenmora/gestures/Glide'
import type { Gestures } from '../../glenmora/gestures/listenToGestures'
import type { SceneView } from '../../glenmora/scene/SceneView'
import type { Camera, MapAdapter, MapEvents, MapLine, MapOptions, Placed } from '../MapAdapter'
import type { MarkerPane } from '../MarkerPane'

/** The space around what is fitted into the map, in pixels. */
const PADDING = 45
/** How long the map takes to get to a nearby place, or from one zoom to the next. */
const EASE_MS = 300

export class GlenmoraMapAdapter implements MapAdapter, Gestures {
  private restFrame = 0
  /** Somebody is moving the map and hasn't let go. */
  private isInHand = false
  /** The place that should stay under the finger. */
  private held: LatLng | null = null
  private hasZoomed = false
  private easeFrame = 0
  private readonly glide = new Glide(
    (way) => this.move({ center: this.findBeside(-way.x, -way.y) ?? undefined }),
    () => this.restSoon(),
  )

  constructor(
    private readonly element: HTMLElement,
    private readonly view: SceneView,
    private readonly markers: MarkerPane,
    private readonly options: MapOptions,
    private readonly events: MapEvents,
    private readonly end: () => void,
  ) {}

  getProvider = () => 'GLENMORA' as const
  getInstance = () => this.view
  getDiv = () => this.element
  getCenter = () => this.view.getCenter()
  setCenter = (center: LatLng) => this.moveCamera({ center })
  getZoom = () => this.view.getZoom()
  setZoom = (zoom: number) => this.easeTo({ zoom })
  panTo = (center: LatLng) => this.easeTo({ center })
  /** Call it when the map's size has changed, as it then shows other places. */
  resize = () => this.move({})

  moveCamera(camera: Camera): void {
    this.stop()
    this.move(camera)
  }

  /** Returns whether the map was moving by itself. */
  private stop(): boolean {
    const wasEasing = this.easeFrame !== 0
    cancelAnimationFrame(this.easeFrame)
    this.easeFrame = 0
    return this.glide.stop() || wasEasing
  }

  /** Goes there smoothly, unless it is far. */
  private easeTo({ center = this.getCenter(), zoom = this.getZoom() }: Camera): void {
    const { clientWidth, clientHeight } = this.element
    const at = this.view.project(center)
    const isNear = at && Math.hypot(at.x - clientWidth / 2, at.y - clientHeight / 2) < clientHeight
    this.stop()
    if (!isNear || prefersReducedMotion()) {
      this.move({ center, zoom })
      return
    }
    const [from, startZoom] = [this.getCenter(), this.getZoom()]
    const wayEast = wrapLongitude(center.lng - from.lng)
    const startTime = performance.now()
    const step = (time: number) => {
      const share = clamp((time - startTime) / EASE_MS, 0, 1)
      const done = 1 - (1 - share) ** 3
      this.easeFrame = share < 1 ? requestAnimationFrame(step) : 0
      this.move({
        center: { lat: from.lat + (center.lat - from.lat) * done, lng: from.lng + wayEast * done },
        zoom: startZoom + (zoom - startZoom) * done,
      })
    }
    this.easeFrame = requestAnimationFrame(step)
  }

  private move({ center = this.getCenter(), zoom = this.getZoom() }: Camera): void {
    const { minZoom = 0, maxZoom = 22 } = this.options
    const formerZoom = this.getZoom()
    const nextZoom = clamp(zoom, minZoom, maxZoom)
    // The picture never goes beyond the northern and southern edges of the world.
    const last = Math.max(fromWorldPixel({ x: 0, y: this.element.clientHeight / 2 }, nextZoom).lat, 0)
    this.view.moveTo({ lat: clamp(center.lat, -last, last), lng: wrapLongitude(center.lng) }, nextZoom)
    if (nextZoom !== formerZoom) this.events.onZoomChanged()
    if (!this.isInHand) this.restSoon()
  }

  /** Animations call `moveCamera` in every frame. The map only counts as idle if no other call follows. */
  private restSoon(): void {
    cancelAnimationFrame(this.restFrame)
    this.restFrame = requestAnimationFrame(() => {
      this.restFrame = requestAnimationFrame(() => {
        this.markers.rest()
        this.events.onIdle()
      })
    })
  }

  panBy(x: number, y: number): void {
    const center = this.findBeside(x, y)
    if (center) this.panTo(center)
  }

  /** The place this many pixels from the middle. */
  private findBeside(x: number, y: number): LatLng | null {
    const { clientWidth, clientHeight } = this.element
    return this.view.unproject({ x: clientWidth / 2 + x, y: clientHeight / 2 + y })
  }

  /** If the upper corners are in the sky, the ground below them counts. */
  getBounds(): MapBounds {
    const { clientWidth: width, clientHeight: height } = this.element
    const findGround = (x: number, y = 0): LatLng =>
      this.view.unproject({ x, y }) ?? (y < height ? findGround(x, y + 10) : this.getCenter())
    const isWholeWorld = toWorldPixel({ lat: 0, lng: 180 }, this.getZoom()).x <= width
    const [left, right] = [findGround(0), findGround(width)]
    return {
      sw: { lat: findGround(0, height).lat, lng: isWholeWorld ? -180 : left.lng },
      ne: { lat: right.lat, lng: isWholeWorld ? 180 : right.lng },
    }
  }

  fitBounds({ sw, ne }: MapBounds): void {
    const east = ne.lng < sw.lng ? ne.lng + 360 : ne.lng
    const [from, to] = [toWorldPixel(sw, 0), toWorldPixel({ lat: ne.lat, lng: east }, 0)]
    const { clientWidth, clientHeight } = this.element
    const zoom = Math.min(
      Math.log2((clientWidth - 2 * PADDING) / (to.x - from.x)),
      Math.log2((clientHeight - 2 * PADDING) / (from.y - to.y)),
    )
    this.moveCamera({ center: fromWorldPixel({ x: (from.x + to.x) / 2, y: (from.y + to.y) / 2 }, 0), zoom })
  }

  press(): void {
    if (this.stop()) this.restSoon()
  }

  startDrag(at: Point): void {
    this.isInHand = true
    this.held = this.view.unproject(at)
    this.events.onDragStart()
  }

  drag(to: Point): void {
    this.glide.follow(to)
    const under = this.view.unproject(to)
    if (!this.held || !under) return
    const [held, now, middle] = [this.held, under, this.getCenter()].map((place) => toWorldPixel(place, 0))
    this.move({
      center: fromWorldPixel({ x: middle!.x + held!.x - now!.x, y: middle!.y + held!.y - now!.y }, 0),
    })
  }

  zoom(factor: number): void {
    this.isInHand = true
    this.hasZoomed = true
    this.moveCamera({ zoom: this.getZoom() + Math.log2(factor) })
  }

  endGesture(): void {
    this.isInHand = false
    this.held = null
    // After a pinch, the last finger to leave is still quick, but isn't meant to move the map.
    if (this.hasZoomed) this.glide.stop()
    this.hasZoomed = false
    this.glide.start()
  }

  tap(at: Point): void {
    const place = this.view.unproject(at)
    if (place) this.events.onClick(place)
  }

  addControl(position: MapControlPosition, element: HTMLElement): Placed {
    const frame = document.createElement('div')
    const [vertical, horizontal] = position.split('-')
    const side = horizontal === 'center' ? 'left:50%;translate:-50%' : `${horizontal}:0`
    frame.style.cssText = `position:absolute;${vertical}:0;${side};z-index:2`
    frame.append(element)
    this.element.append(frame)
    return { remove: () => frame.remove() }
  }

  addMarker = (place: LatLng, element: HTMLElement): Placed => this.markers.addMarker(place, element)
  addPath = (places: readonly LatLng[], lines: readonly MapLine[]): Placed =>
    this.markers.addPath(places, lines)

  remove(): void {
    cancelAnimationFrame(this.restFrame)
    this.stop()
    this.end()
  }
}
