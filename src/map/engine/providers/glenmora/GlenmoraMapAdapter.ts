import { clamp } from 'es-toolkit'
import type { MapBounds } from '@/core/geo/bounds'
import type { LatLng } from '@/core/geo/LatLng'
import { fromWorldPixel, type Point, toWorldPixel } from '@/core/geo/mercator'
import { wrapLongitude } from '@/core/geo/wrapLongitude'
import type { MapControlPosition } from '../../controls/MapControlPosition'
import { Glide } from '../../glenmora/gestures/Glide'
import type { Gestures } from '../../glenmora/gestures/listenToGestures'
import type { SceneView } from '../../glenmora/scene/SceneView'
import type { Camera, MapAdapter, MapEvents, MapLine, MapOptions, Placed } from '../MapAdapter'
import type { MarkerPane } from '../MarkerPane'

/** As on the other maps. */
const LAST_LATITUDE = 85
/** Around what is fitted into the map, in pixels. */
const PADDING = 45

export class GlenmoraMapAdapter implements MapAdapter, Gestures {
  private restFrame = 0
  /** Somebody moves the map and hasn't let go. */
  private isInHand = false
  /** The place that is to stay under the finger. */
  private held: LatLng | null = null
  private readonly glide = new Glide(
    (way) => this.pan(-way.x, -way.y),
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
  setZoom = (zoom: number) => this.moveCamera({ zoom })
  panTo = (center: LatLng) => this.moveCamera({ center })

  moveCamera(camera: Camera): void {
    this.glide.stop()
    this.move(camera)
  }

  private move({ center = this.getCenter(), zoom = this.getZoom() }: Camera): void {
    const { minZoom = 0, maxZoom = 22 } = this.options
    const formerZoom = this.getZoom()
    const nextZoom = clamp(zoom, minZoom, maxZoom)
    const lastLatitude = this.getLastLatitude(nextZoom)
    const lat = clamp(center.lat, -lastLatitude, lastLatitude)
    this.view.moveTo({ lat, lng: wrapLongitude(center.lng) }, nextZoom)
    if (this.getZoom() !== formerZoom) this.events.onZoomChanged()
    if (!this.isInHand) this.restSoon()
  }

  /** How far north the middle can be until the world's edge is in view. */
  private getLastLatitude(zoom: number): number {
    const equator = toWorldPixel({ lat: 0, lng: 0 }, zoom).y
    const y = Math.min(this.element.clientHeight / 2, equator)
    return Math.min(fromWorldPixel({ x: 0, y }, zoom).lat, LAST_LATITUDE)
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
    this.glide.stop()
    this.pan(x, y)
  }

  private pan(x: number, y: number): void {
    const { clientWidth, clientHeight } = this.element
    const center = this.view.unproject({ x: clientWidth / 2 + x, y: clientHeight / 2 + y })
    if (center) this.move({ center })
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
    if (this.glide.stop()) this.restSoon()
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
    this.setZoom(this.getZoom() + Math.log2(factor))
  }

  endGesture(): void {
    this.isInHand = false
    this.held = null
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
    this.glide.stop()
    this.end()
  }
}
