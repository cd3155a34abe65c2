import { MapLibreOverlay } from '@deck.gl/maplibre'
import type { Map as MapLibreMap } from 'maplibre-gl'
import type { MapAdapter } from '../providers/MapAdapter'
import type { DeckOverlay } from './DeckOverlay'

/** The map itself draws these layers among its own. */
export function addMapboxOverlay(adapter: MapAdapter): DeckOverlay {
  const map = adapter.getInstance() as MapLibreMap
  const overlay = new MapLibreOverlay({ layers: [], interleaved: true })
  map.addControl(overlay)
  return {
    setLayers: (layers) => overlay.setProps({ layers }),
    remove: () => void (map.hasControl(overlay) && map.removeControl(overlay)),
  }
}
