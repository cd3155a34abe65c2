import { useCallback, useEffect } from 'react'
import { useActivityV2 } from '@/activity/unseen/ActivityV2Context'
import { getBackendNow } from '@/core/time/getBackendNow'

/**
 * Marks a channel as seen when its chat opens and closes, and lets others know that it is open meanwhile. The returned
 * function marks it as seen until a time in milliseconds since 1970, which is now unless you say another.
 */
export function useSeenMark(channelId: string): (timeMs?: number) => void {
  const activity = useActivityV2()
  const markSeen = useCallback(
    (timeMs = getBackendNow()) => activity.updateEntityLastSeen(channelId, timeMs),
    [activity, channelId],
  )
  useEffect(() => {
    activity.increaseEntityActivityCounter(channelId)
    markSeen()
    return () => {
      markSeen()
      activity.reduceEntityActivityCounter(channelId)
    }
  }, [activity, channelId, markSeen])
  return markSeen
}
