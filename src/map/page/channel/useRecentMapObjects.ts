import { LRUCache } from 'lru-cache'
import { useLayoutEffect, useRef, useState } from 'react'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { TimeMs } from '@/core/time/TimeMs'

const NONE: readonly never[] = []

/** What earlier answers had and the present one lacks. It stays on the map for two minutes where that is switched on. */
export function useRecentMapObjects<Item extends { readonly id: string }>(
  present: readonly Item[],
): readonly Item[] {
  const { hasFeatureFlag } = useFeatureFlags()
  const isOn = hasFeatureFlag(FeatureFlag.MAP_OBJECT_CACHE)
  const [cache] = useState(() => new LRUCache<string, Item>({ max: 75, ttl: 2 * TimeMs.MINUTE }))
  const [recent, setRecent] = useState<readonly Item[]>(NONE)
  const former = useRef(present)

  // Before the paint: an object that goes from one list to the other must not blink.
  useLayoutEffect(() => {
    if (!isOn || former.current === present) return
    for (const item of former.current) cache.set(item.id, item)
    for (const { id } of present) cache.delete(id)
    former.current = present
    setRecent([...cache.values()])
  }, [isOn, cache, present])
  return isOn ? recent : NONE
}
