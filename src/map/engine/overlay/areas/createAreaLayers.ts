import type { Color, Layer } from '@deck.gl/core'
import { PolygonLayer } from '@deck.gl/layers'
import { type GrhArea, GrhAreaLayer } from '../layers/GrhAreaLayer'
import type { PopularArea } from './createPopularAreas'

const LOOKS: Record<PopularArea['kind'], { fill: Color; line: Color }> = {
  play: { fill: [73, 184, 143, 51], line: [9, 102, 68, 255] },
  raid: { fill: [255, 115, 30, 51], line: [255, 115, 30, 76] },
}

/** The coloured areas on the ground: habitats and popular areas. */
export const createAreaLayers = (
  habitats: readonly GrhArea[],
  popularAreas: readonly PopularArea[],
): Layer[] => [
  new GrhAreaLayer({ id: 'GrhAreaLayer', data: habitats }),
  new PolygonLayer<PopularArea>({
    id: 'popular-area-layer',
    data: popularAreas,
    getPolygon: ({ outline }) => outline.map(({ lat, lng }): [number, number] => [lng, lat]),
    getFillColor: ({ kind }) => LOOKS[kind].fill,
    getLineColor: ({ kind }) => LOOKS[kind].line,
    getLineWidth: 2,
    lineWidthMinPixels: 2,
  }),
]
