import { type Material, MeshBasicMaterial, MeshLambertMaterial, MeshStandardMaterial } from 'three'
import { TILE_LAYERS, type TileLayerName } from '@/glenmora-maps/tile-worker/TileGeometry'
import { THEMES, type Theme } from './THEMES'

/** A layer with null isn't drawn. */
export type LayerMaterials = Record<TileLayerName, Material | null>

/** The app's own colours, which need no light. Only houses have sides in the sun and in the shade. */
export const GLENMORA_LAYER_MATERIALS: LayerMaterials = {
  land: new MeshBasicMaterial({ color: '#f8edcc' }),
  park: new MeshBasicMaterial({ color: '#67c9ab' }),
  sand: new MeshBasicMaterial({ color: '#efedd5' }),
  parking: new MeshBasicMaterial({ color: '#efedd5' }),
  water: new MeshBasicMaterial({ color: '#59c4ee' }),
  road: new MeshBasicMaterial({ color: '#ffffff' }),
  transit: new MeshBasicMaterial({ color: '#f2d69d' }),
  building: new MeshLambertMaterial({ color: '#fef8e4' }),
}

export function createMaterials({ layers }: Theme): LayerMaterials {
  const materials = TILE_LAYERS.map((layer) => {
    const look = layers[layer]
    return [layer, look ? new MeshStandardMaterial({ ...look, transparent: 'opacity' in look }) : null]
  })
  return Object.fromEntries(materials)
}

/** What maps on other sites look like, unless the sites say otherwise. */
export const DEFAULT_MAP_MATERIALS = createMaterials(THEMES.orvendalight!)
