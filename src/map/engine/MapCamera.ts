import type { MapBounds } from '@/core/geo/bounds'
import { getDistanceMeters } from '@/core/geo/distance'
import type { LatLng } from '@/core/geo/LatLng'
import { getLatLngWithPixelOffset } from '@/core/geo/mercator'
import { wrapLongitude } from '@/core/geo/wrapLongitude'
import { prefersReducedMotion } from '@/ui/motion/motion'
import type { Camera, MapAdapter } from './providers/MapAdapter'

/** An easing function: turns the elapsed time into the progress of a movement, both from 0 to 1. */
type Ease = (share: number) => number

const easeOut: Ease = (share) => 1 - (1 - share) ** 4
const easeIn: Ease = (share) => share ** 3
const easeInOut: Ease = (share) => {
  if (share === 0 || share === 1) return share
  return share < 0.5 ? 2 ** (20 * share - 10) / 2 : 1 - 2 ** (10 - 20 * share) / 2
}

const ZOOM_DURATION_MS = 1500

/** How far to extend bounds that are a single point, in degrees on each side. */
const SMALLEST_BOX = 0.001

const between = (from: number, to: number, share: number) => from + (to - from) * share

const toLocation = ({ lat, lng }: LatLng) => ({ latitude: lat, longitude: lng })

/** How wide a pixel is on the ground. */
const getMetersPerPixel = (lat: number, zoom: number) =>
  (156543.03392 * Math.cos((lat * Math.PI) / 180)) / 2 ** zoom

/** Moves a map. A new animation replaces the one that is running, and dragging the map stops it. */
export class MapCamera {
  private frame = 0
  /** The zoom at which the running animation ends. */
  private targetZoom = 0
  /** Called once, as soon as no animation is moving the map. */
  onLanding?: () => void

  constructor(private readonly map: MapAdapter) {}

  /** An animation is moving the map, not the person. */
  get isFlying(): boolean {
    return this.frame !== 0
  }

  stop(): void {
    cancelAnimationFrame(this.frame)
    this.frame = 0
  }

  /** Keeps the current zoom, or the target zoom of the animation that is running. */
  flyTo(place: LatLng): void {
    if (this.isFlying) this.animateToLatLngZoom(place.lat, place.lng, this.targetZoom)
    else this.map.panTo(place)
  }

  animateToZoomLevel(zoom: number): void {
    const start = this.map.getZoom()
    this.animate(zoom, ZOOM_DURATION_MS, (share) => ({ zoom: between(start, zoom, easeInOut(share)) }))
  }

  animateToLatLngZoom(lat: number, lng: number, zoom: number, onDone?: () => void): void {
    const from = this.map.getCenter()
    const startZoom = this.map.getZoom()
    const wayEast = wrapLongitude(lng - from.lng)
    const meters = getDistanceMeters(toLocation(from), { latitude: lat, longitude: lng })
    const duration = 200 * Math.abs(startZoom - zoom) + meters / getMetersPerPixel(from.lat, startZoom)
    this.animate(
      zoom,
      Math.min(Math.max(duration, 400), 1000),
      (share) => ({
        center: {
          lat: between(from.lat, lat, easeOut(share)),
          lng: wrapLongitude(from.lng + wayEast * easeOut(share)),
        },
        zoom: between(startZoom, zoom, easeIn(share)),
      }),
      onDone,
    )
  }

  /** Moves the map so that the place is `xPx` to the right of the map's centre and `yPx` above it. */
  centerWithOffset(place: LatLng, zoom: number, xPx: number, yPx: number): void {
    this.stop()
    this.map.moveCamera({ center: getLatLngWithPixelOffset(place, xPx, yPx, zoom), zoom })
  }

  fitBounds({ sw, ne }: MapBounds): void {
    this.stop()
    const margin = sw.lat === ne.lat && sw.lng === ne.lng ? SMALLEST_BOX : 0
    this.map.fitBounds({
      sw: { lat: sw.lat - margin, lng: sw.lng - margin },
      ne: { lat: ne.lat + margin, lng: ne.lng + margin },
    })
  }

  private animate(
    targetZoom: number,
    durationMs: number,
    getCamera: (share: number) => Camera,
    onDone?: () => void,
  ): void {
    this.stop()
    this.targetZoom = targetZoom
    let start: number | undefined
    const step = (time: number) => {
      start ??= time
      const share = prefersReducedMotion() ? 1 : Math.min((time - start) / durationMs, 1)
      const { frame } = this
      if (share < 1) this.frame = requestAnimationFrame(step)
      this.map.moveCamera(getCamera(share))
      if (share < 1) return
      // `isFlying` stays true during the last `moveCamera`, whose events may have started another animation.
      if (this.frame === frame) this.frame = 0
      onDone?.()
      if (this.isFlying) return
      this.onLanding?.()
      this.onLanding = undefined
    }
    this.frame = requestAnimationFrame(step)
  }
}
