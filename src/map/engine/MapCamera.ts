import type { MapBounds } from '@/core/geo/bounds'
import { getDistanceMeters } from '@/core/geo/distance'
import type { LatLng } from '@/core/geo/LatLng'
import { getLatLngWithPixelOffset } from '@/core/geo/mercator'
import { wrapLongitude } from '@/core/geo/wrapLongitude'
import { isStill } from '@/ui/motion/motion'
import type { Camera, MapAdapter } from './providers/MapAdapter'

/** How far on its way a movement is after a share of its time. */
type Ease = (share: number) => number

const easeOut: Ease = (share) => 1 - (1 - share) ** 4
const easeIn: Ease = (share) => share ** 3
const easeInOut: Ease = (share) => {
  if (share === 0 || share === 1) return share
  return share < 0.5 ? 2 ** (20 * share - 10) / 2 : 1 - 2 ** (10 - 20 * share) / 2
}

const ZOOM_DURATION_MS = 1500

/** A corner of a box that is a single place, in degrees from it. */
const SMALLEST_BOX = 0.001

const between = (from: number, to: number, share: number) => from + (to - from) * share

const toLocation = ({ lat, lng }: LatLng) => ({ latitude: lat, longitude: lng })

/** How wide a pixel is on the ground. */
const getMetersPerPixel = (lat: number, zoom: number) =>
  (156543.03392 * Math.cos((lat * Math.PI) / 180)) / 2 ** zoom

/** Moves a map. Of two flights the later one counts, and a finger on the map ends each. */
export class MapCamera {
  private frame = 0
  /** Where the present flight ends. */
  private targetZoom = 0

  constructor(private readonly map: MapAdapter) {}

  /** The map moves by itself, not by somebody's hand. */
  get isFlying(): boolean {
    return this.frame !== 0
  }

  stop(): void {
    cancelAnimationFrame(this.frame)
    this.frame = 0
  }

  /** The map keeps its zoom, or goes on to that of the present flight. */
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

  /** Shows the place so many pixels to the right of the middle and above it. */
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
      const share = isStill() ? 1 : Math.min((time - start) / durationMs, 1)
      const { frame } = this
      if (share < 1) this.frame = requestAnimationFrame(step)
      this.map.moveCamera(getCamera(share))
      if (share < 1) return
      // The last step belongs to the flight, unless it has led to another one.
      if (this.frame === frame) this.frame = 0
      onDone?.()
    }
    this.frame = requestAnimationFrame(step)
  }
}
