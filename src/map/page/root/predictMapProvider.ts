import { AppConfig } from '@/core/config/AppConfig'
import { BaseStorage } from '@/core/storage/BaseStorage'
import { QATestingStore } from '@/core/storage/QATestingStore'
import type { MapProvider } from '../../engine/providers/MapAdapter'

/** Whether the last map was the one in three dimensions. */
export const LatestMapStore = new BaseStorage('LatestMapStore', { isGlenmora: false })

export const getFlatProvider = (): MapProvider =>
  AppConfig.get('QUILLMAR_APP_MAPBOX_ENABLED') === 'true' || QATestingStore.get('showMapboxMap')
    ? 'MAPBOX'
    : 'GOOGLE'

/** The provider whose map the first tab is probably going to show. The person's feature flags aren't known yet. */
export const predictMapProvider = (): MapProvider =>
  LatestMapStore.get('isGlenmora') ? 'GLENMORA' : getFlatProvider()
