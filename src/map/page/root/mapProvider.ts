import { useEffect } from 'react'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import type { MapProvider } from '../../engine/providers/MapAdapter'
import { getFlatProvider, LatestMapStore } from './predictMapProvider'

/** Whose map the first tab shows. */
export function useMapProvider(): MapProvider {
  const isGlenmora = useFeatureFlags().hasFeatureFlag(FeatureFlag.GLENMORA_MAP_PROVIDER)
  useEffect(() => {
    LatestMapStore.set('isGlenmora', isGlenmora)
  }, [isGlenmora])
  return isGlenmora ? 'GLENMORA' : getFlatProvider()
}
