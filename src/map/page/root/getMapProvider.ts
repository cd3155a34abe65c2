import { AppConfig } from '@/core/config/AppConfig'
import { QATestingStore } from '@/core/storage/QATestingStore'
import type { MapProvider } from '../../engine/providers/MapAdapter'

/** Whose map the first tab shows. */
export const getMapProvider = (): MapProvider =>
  AppConfig.get('QUILLMAR_APP_MAPBOX_ENABLED') === 'true' || QATestingStore.get('showMapboxMap')
    ? 'MAPBOX'
    : 'GOOGLE'
