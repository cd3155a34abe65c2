import { type Material, MeshBasicMaterial, MeshLambertMaterial, MeshStandardMaterial } from 'three'
import type { TileLayerName } from '@/glenmora-maps/tile-worker/TileGeometry'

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

/** What maps on other sites look like, unless these say otherwise. */
export const DEFAULT_MAP_MATERIALS: LayerMaterials = {
  land: new MeshStandardMaterial({ color: '#f8f5eb' }),
  park: new MeshStandardMaterial({ color: '#3d8f43' }),
  sand: new MeshStandardMaterial({ color: '#ffe5b3' }),
  parking: new MeshStandardMaterial({ color: '#e8e8db' }),
  water: new MeshStandardMaterial({ color: '#43bbd1' }),
  road: new MeshStandardMaterial({ color: '#cfbe99' }),
  transit: new MeshStandardMaterial({ color: '#ffc758' }),
  building: new MeshStandardMaterial({ color: '#e3d9c3', opacity: 0.4, transparent: true }),
}
