import { LRUCache } from 'lru-cache'
import { useLayoutEffect, useRef, useState } from 'react'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { TimeMs } from '@/core/time/TimeMs'

const NONE: readonly never[] = []

/**
 * Objects that earlier responses contained and the latest one lacks. With the feature flag, they stay on the map for
 * two minutes, or until `subject` changes.
 */
export function useRecentMapObjects<Item extends { readonly id: string }>(
  present: readonly Item[],
  subject?: string,
): readonly Item[] {
  const { hasFeatureFlag } = useFeatureFlags()
  const isOn = hasFeatureFlag(FeatureFlag.MAP_OBJECT_CACHE)
  const [cache] = useState(() => new LRUCache<string, Item>({ max: 75, ttl: 2 * TimeMs.MINUTE }))
  const [recent, setRecent] = useState<readonly Item[]>(NONE)
  const former = useRef({ items: present, subject })

  // A layout effect, so that an object that moves from one list to the other doesn't flicker.
  useLayoutEffect(() => {
    const { items } = former.current
    const isSameSubject = subject === former.current.subject
    if (!isOn || (isSameSubject && items === present)) return
    if (isSameSubject) for (const item of items) cache.set(item.id, item)
    else cache.clear()
    for (const { id } of present) cache.delete(id)
    // Until the next response arrives, `present` still belongs to the previous subject.
    former.current = { items: items === present ? NONE : present, subject }
    setRecent([...cache.values()])
  }, [isOn, cache, present, subject])
  return isOn ? recent : NONE
}
