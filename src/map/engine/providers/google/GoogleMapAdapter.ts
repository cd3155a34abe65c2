import type { MapBounds } from '@/core/geo/bounds'
import type { LatLng } from '@/core/geo/LatLng'
import { wrapLongitude } from '@/core/geo/wrapLongitude'
import type { MapControlPosition } from '../../controls/MapControlPosition'
import type { Camera, MapAdapter, MapLine, Placed } from '../MapAdapter'
import { createMarkerClass } from './createMarkerClass'

/**
 * Uses Google's positions at the sides where possible: those at the top and the bottom also hold Google's own elements.
 */
const CONTROL_POSITIONS = {
  'top-left': 'LEFT_TOP',
  'top-right': 'TOP_RIGHT',
  'top-center': 'TOP_CENTER',
  'bottom-left': 'LEFT_BOTTOM',
  'bottom-right': 'RIGHT_BOTTOM',
  'bottom-center': 'BOTTOM_CENTER',
} as const satisfies Record<MapControlPosition, keyof typeof google.maps.ControlPosition>

export class GoogleMapAdapter implements MapAdapter {
  private readonly Marker: ReturnType<typeof createMarkerClass>

  constructor(
    private readonly maps: typeof google.maps,
    private readonly map: google.maps.Map,
  ) {
    this.Marker = createMarkerClass(maps)
  }

  getProvider = () => 'GOOGLE' as const
  getInstance = () => this.map
  getDiv = () => this.map.getDiv()
  setCenter = (center: LatLng) => this.map.setCenter(center)
  getZoom = () => this.map.getZoom()!
  setZoom = (zoom: number) => this.map.setZoom(zoom)

  getCenter(): LatLng {
    const { lat, lng } = this.map.getCenter()!.toJSON()
    return { lat, lng: wrapLongitude(lng) }
  }

  getBounds(): MapBounds {
    const { south, west, north, east } = this.map.getBounds()!.toJSON()
    return { sw: { lat: south, lng: west }, ne: { lat: north, lng: east } }
  }

  fitBounds({ sw, ne }: MapBounds): void {
    this.map.fitBounds({ south: sw.lat, west: sw.lng, north: ne.lat, east: ne.lng })
  }

  panTo = (center: LatLng) => this.map.panTo(center)
  panBy = (x: number, y: number) => this.map.panBy(x, y)
  moveCamera = (camera: Camera) => this.map.moveCamera(camera)

  addControl(position: MapControlPosition, element: HTMLElement): Placed {
    const slot = this.map.controls[this.maps.ControlPosition[CONTROL_POSITIONS[position]]]!
    slot.push(element)
    return {
      remove() {
        const place = slot.getArray().indexOf(element)
        if (place >= 0) slot.removeAt(place)
      },
    }
  }

  addMarker(place: LatLng, element: HTMLElement): Placed {
    const marker = new this.Marker(place, element)
    marker.setMap(this.map)
    return { remove: () => marker.setMap(null) }
  }

  addPath(places: readonly LatLng[], lines: readonly MapLine[]): Placed {
    const polylines = lines.map(
      ({ color, width }, zIndex) =>
        new this.maps.Polyline({
          map: this.map,
          path: [...places],
          strokeColor: color,
          strokeWeight: width,
          zIndex,
          clickable: false,
        }),
    )
    return {
      remove() {
        for (const polyline of polylines) polyline.setMap(null)
      },
    }
  }

  /** Google Maps can't destroy a map. Without listeners and outside of the page, it is garbage-collected. */
  remove(): void {
    this.maps.event.clearInstanceListeners(this.map)
    this.getDiv().remove()
  }
}
