import { AppConfig } from '@/core/config/AppConfig'
import { BaseStorage } from '@/core/storage/BaseStorage'
import { QATestingStore } from '@/core/storage/QATestingStore'
import type { MapProvider } from '../../engine/providers/MapAdapter'

/** Whether the map was the one in three dimensions the last time. */
export const LatestMapStore = new BaseStorage('LatestMapStore', { isGlenmora: false })

export const getFlatProvider = (): MapProvider =>
  AppConfig.get('QUILLMAR_APP_MAPBOX_ENABLED') === 'true' || QATestingStore.get('showMapboxMap')
    ? 'MAPBOX'
    : 'GOOGLE'

/** Whose map the first tab is going to show, presumably: what is switched on for the person isn't known yet. */
export const foreseeMapProvider = (): MapProvider =>
  LatestMapStore.get('isGlenmora') ? 'GLENMORA' : getFlatProvider()
