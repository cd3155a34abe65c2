import { useEffect, useState } from 'react'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { shouldShowMrlWebStoreCTA } from './shouldShowMrlWebStoreCTA'

/** False until the device's home region is known. */
export function useMrlWebStoreCTA(game: string | null | undefined): boolean {
  const { hasFeatureFlag } = useFeatureFlags()
  const [isShown, setIsShown] = useState(false)
  useEffect(() => {
    let isGone = false
    void shouldShowMrlWebStoreCTA(hasFeatureFlag, game).then((isShown) => !isGone && setIsShown(isShown))
    return () => {
      isGone = true
    }
  }, [hasFeatureFlag, game])
  return isShown
}
