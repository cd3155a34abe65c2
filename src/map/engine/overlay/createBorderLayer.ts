import { PathLayer } from '@deck.gl/layers'
import type { LatLng } from '@/core/geo/LatLng'

export interface MapBorder {
  corners: readonly LatLng[]
  /** Such as "#2f496d". */
  color?: string | null
}

const WIDTH = 3
const USUAL_COLOR = '#2f496d'

const toRgb = (color: string) =>
  [1, 3, 5].map((start) => Number.parseInt(color.slice(start, start + 2), 16)) as [number, number, number]

/** Draws the outline of an area, such as that of a live event. */
export const createBorderLayer = ({ corners, color }: MapBorder) =>
  new PathLayer<MapBorder['corners']>({
    id: 'map-border-layer',
    data: corners.length ? [corners] : [],
    getPath: (path) => [...path, path[0]!].map(({ lat, lng }) => [lng, lat] as [number, number]),
    getColor: toRgb(/^#[\da-f]{6}$/i.test(color ?? '') ? color! : USUAL_COLOR),
    getWidth: WIDTH,
    widthUnits: 'pixels',
    jointRounded: true,
  })
