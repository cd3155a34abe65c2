import type { Map as MapLibreMap } from 'maplibre-gl'
import type { MapBounds } from '@/core/geo/bounds'
import type { LatLng } from '@/core/geo/LatLng'
import { wrapLongitude } from '@/core/geo/wrapLongitude'
import type { MapControlPosition } from '../../controls/MapControlPosition'
import type { Camera, MapAdapter, MapLine, Placed } from '../MapAdapter'
import { MarkerPane } from '../MarkerPane'

/** MapLibre's world is 512 pixels wide at zoom 0, not 256, so its zoom is always 1 lower. */
export const ZOOM_SHIFT = 1

/**
 * Lets longitudes go on beyond 180 where a path crosses the 180th meridian. Otherwise the line would run around the
 * world.
 */
function toCoordinates(places: readonly LatLng[]): [lng: number, lat: number][] {
  let east = places[0]?.lng ?? 0
  return places.map(({ lat, lng }) => {
    east = lng + 360 * Math.round((east - lng) / 360)
    return [east, lat]
  })
}

export class MapboxMapAdapter implements MapAdapter {
  private readonly markers: MarkerPane
  private pathCount = 0

  constructor(private readonly map: MapLibreMap) {
    this.markers = new MarkerPane(map.getCanvasContainer(), {
      getCenter: () => map.getCenter(),
      getZoom: () => map.getZoom(),
      // Of all copies of the world, the one nearest to the middle counts.
      project({ lat, lng }) {
        const { lng: middle } = map.getCenter()
        return map.project([middle + wrapLongitude(lng - middle), lat])
      },
      isFlat: true,
    })
    map.on('move', () => this.markers.follow())
    map.on('moveend', this.markers.rest)
  }

  getProvider = () => 'MAPBOX' as const
  getInstance = () => this.map
  getDiv = () => this.map.getContainer()

  getCenter(): LatLng {
    const { lat, lng } = this.map.getCenter()
    return { lat, lng: wrapLongitude(lng) }
  }

  setCenter = (center: LatLng) => void this.map.setCenter(center)
  getZoom = () => this.map.getZoom() + ZOOM_SHIFT
  setZoom = (zoom: number) => void this.map.easeTo({ zoom: zoom - ZOOM_SHIFT })

  getBounds(): MapBounds {
    const bounds = this.map.getBounds()
    const [west, east] = [bounds.getWest(), bounds.getEast()]
    const isWholeWorld = east - west >= 360
    return {
      sw: { lat: bounds.getSouth(), lng: isWholeWorld ? -180 : wrapLongitude(west) },
      ne: { lat: bounds.getNorth(), lng: isWholeWorld ? 180 : wrapLongitude(east) },
    }
  }

  fitBounds({ sw, ne }: MapBounds): void {
    const east = ne.lng < sw.lng ? ne.lng + 360 : ne.lng
    this.map.fitBounds([sw.lng, sw.lat, east, ne.lat], { padding: 45 })
  }

  panTo = (center: LatLng) => void this.map.panTo(center)
  panBy = (x: number, y: number) => void this.map.panBy([x, y])

  moveCamera({ center, zoom }: Camera): void {
    this.map.jumpTo({ ...(center && { center }), ...(zoom !== undefined && { zoom: zoom - ZOOM_SHIFT }) })
  }

  addControl(position: MapControlPosition, element: HTMLElement): Placed {
    // The map's containers for controls ignore pointer events, so each control switches them on again.
    const frame = document.createElement('div')
    frame.style.cssText = 'display:contents;pointer-events:auto'
    frame.append(element)
    this.getSlot(position).append(frame)
    return { remove: () => frame.remove() }
  }

  /**
   * The map has containers for controls only in its corners, so the ones at the top and bottom centre are added here.
   */
  private getSlot(position: MapControlPosition): HTMLElement {
    const name = `maplibregl-ctrl-${position}`
    const slot = this.getDiv().querySelector<HTMLElement>(`.${name}`)
    if (slot) return slot
    const added = document.createElement('div')
    added.className = name
    const side = position.startsWith('top') ? 'top' : 'bottom'
    added.style.cssText = `position:absolute;${side}:0;left:50%;translate:-50%;z-index:2`
    this.getDiv().querySelector('.maplibregl-control-container')!.append(added)
    return added
  }

  addMarker = (place: LatLng, element: HTMLElement): Placed => this.markers.addMarker(place, element)

  addPath(places: readonly LatLng[], lines: readonly MapLine[]): Placed {
    const { map } = this
    const source = `path-${this.pathCount++}`
    map.addSource(source, {
      type: 'geojson',
      data: { type: 'LineString', coordinates: toCoordinates(places) },
    })
    const layers = lines.map((_, index) => `${source}-${index}`)
    const labels = this.findLabels()
    for (const [index, { color, width }] of lines.entries()) {
      map.addLayer(
        {
          id: layers[index]!,
          source,
          type: 'line',
          layout: { 'line-cap': 'round', 'line-join': 'round' },
          paint: { 'line-color': color, 'line-width': width },
        },
        labels,
      )
    }
    return {
      remove() {
        // A removed map no longer has any sources.
        if (!map.getSource(source)) return
        for (const layer of layers) map.removeLayer(layer)
        map.removeSource(source)
      },
    }
  }

  /** The id of the lowest layer of labels that lies above all drawings. Paths are inserted below it. */
  private findLabels(): string | undefined {
    const layers = this.map.getLayersOrder()
    const isDrawing = (id: string) => this.map.getLayer(id)!.type !== 'symbol'
    return layers[layers.findLastIndex(isDrawing) + 1]
  }

  remove = () => this.map.remove()
}
