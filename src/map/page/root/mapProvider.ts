import { useEffect } from 'react'
import { AppConfig } from '@/core/config/AppConfig'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { BaseStorage } from '@/core/storage/BaseStorage'
import { QATestingStore } from '@/core/storage/QATestingStore'
import type { MapProvider } from '../../engine/providers/MapAdapter'

/** Whether the map was the one in three dimensions the last time. */
const LatestMapStore = new BaseStorage('LatestMapStore', { isGlenmora: false })

const getFlatProvider = (): MapProvider =>
  AppConfig.get('QUILLMAR_APP_MAPBOX_ENABLED') === 'true' || QATestingStore.get('showMapboxMap')
    ? 'MAPBOX'
    : 'GOOGLE'

/** Whose map the first tab is going to show, presumably: what is switched on for the person isn't known yet. */
export const foreseeMapProvider = (): MapProvider =>
  LatestMapStore.get('isGlenmora') ? 'GLENMORA' : getFlatProvider()

/** Whose map the first tab shows. */
export function useMapProvider(): MapProvider {
  const isGlenmora = useFeatureFlags().hasFeatureFlag(FeatureFlag.GLENMORA_MAP_PROVIDER)
  useEffect(() => {
    LatestMapStore.set('isGlenmora', isGlenmora)
  }, [isGlenmora])
  return isGlenmora ? 'GLENMORA' : getFlatProvider()
}
