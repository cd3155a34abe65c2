import type { TileLayerName } from '@/glenmora-maps/tile-worker/TileGeometry'
import type { TileStyle } from '@/glenmora-maps/tile-worker/TileStyle'

interface Look {
  color: string
  roughness?: number
  /** Without it, nothing shows through. */
  opacity?: number
}

export interface Theme {
  /** The sky overhead, and at the horizon, where the fog has the same colour. */
  sky: { top: string; bottom: string }
  /** Layers without a look aren't drawn. */
  layers: Partial<Record<TileLayerName, Look>>
  style?: Partial<TileStyle>
}

const DAY = { top: 'rgb(141, 237, 246)', bottom: 'rgb(219, 237, 246)' }

/** By their names in lower case. */
export const THEMES: Record<string, Theme> = {
  natural: {
    sky: DAY,
    layers: {
      land: { color: '#aec988' },
      building: { color: '#efefea', opacity: 0.4 },
      park: { color: '#80b063' },
      parking: { color: '#84a172' },
      road: { color: '#dce1de' },
      sand: { color: '#ac92a6' },
      transit: { color: '#f9f8c7' },
      water: { color: '#a0d3d3' },
    },
  },
  orvendalight: {
    sky: DAY,
    layers: {
      land: { color: '#f8f5eb' },
      building: { color: '#e3d9c3', opacity: 0.4 },
      park: { color: '#3d8f43' },
      parking: { color: '#e8e8db' },
      road: { color: '#cfbe99' },
      sand: { color: '#ffe5b3' },
      transit: { color: '#ffc758' },
      water: { color: '#43bbd1' },
    },
  },
  nighttime: {
    sky: { top: 'rgb(57, 57, 85)', bottom: 'rgb(28, 28, 42)' },
    layers: {
      land: { color: '#2d2e43', roughness: 1 },
      building: { color: '#414e6c', opacity: 0.4 },
      park: { color: '#0d594d' },
      parking: { color: '#464766' },
      road: { color: '#535479' },
      sand: { color: '#573e0f' },
      transit: { color: '#e6ac00' },
      water: { color: '#1e3579' },
    },
  },
  trails: {
    sky: DAY,
    layers: {
      land: { color: '#4aa951', roughness: 0.8 },
      building: { color: '#3b8740', opacity: 0.8 },
      road: { color: '#ece1c3', roughness: 0.8 },
      sand: { color: '#ece1c3', roughness: 0.8 },
      water: { color: '#58b8ef', roughness: 1 },
    },
    style: { buildingMeters: 0, buildingBase: 0.0007 },
  },
  rust: {
    sky: DAY,
    layers: {
      land: { color: '#e8e8db' },
      building: { color: '#d6d6be', opacity: 0.4 },
      park: { color: '#bef0b2' },
      parking: { color: '#e8e8db' },
      road: { color: '#b89794' },
      sand: { color: '#f9f8c7' },
      transit: { color: '#bb7c7c' },
      water: { color: '#c1f2f6' },
    },
  },
  muted: {
    sky: DAY,
    layers: {
      land: { color: '#e0e0e0' },
      building: { color: '#cfcfcf', opacity: 0.4 },
      park: { color: '#c1d7c6' },
      parking: { color: '#bfbfbf' },
      road: { color: '#ffffff' },
      sand: { color: '#eae9d7' },
      transit: { color: '#ac92a6' },
      water: { color: '#b0d1dd' },
    },
  },
  arcade: {
    sky: DAY,
    layers: {
      land: { color: '#afffa0' },
      building: { color: '#84edc2', opacity: 0.75 },
      park: { color: '#08a98a' },
      road: { color: '#59a499' },
      sand: { color: '#f9f8c7' },
      transit: { color: '#59a499' },
      water: { color: '#1a87d6' },
    },
  },
}
