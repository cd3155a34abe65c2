import { useCallback, useEffect, useEffectEvent } from 'react'
import { useActivityV2 } from '@/activity/unseen/ActivityV2Context'
import { getBackendNow } from '@/core/time/getBackendNow'
import { messageIdToTime } from './message/messageId'
import { useIsPresent } from './presence/useIsPresent'
import type { MessageStore } from './store/MessageStore'

/**
 * Marks a channel as seen when the person starts and when they stop looking at its chat, unless messages are missing in
 * it, or as new if they have not scrolled to the latest ones. In between, it reports the chat as open. The returned
 * function marks it as seen up to now, or, while they are looking, up to the time of the newest message, in
 * milliseconds since 1970.
 */
export function useSeenMark(
  channelId: string,
  { isWhole, findNews }: Pick<MessageStore, 'isWhole' | 'findNews'>,
): (loadedMs?: number) => void {
  const activity = useActivityV2()
  const isPresent = useIsPresent()
  const markSeen = useCallback(
    (loadedMs?: number) => {
      if (loadedMs && !activity.entityIsVisiblyActive(channelId)) return
      activity.updateEntityLastSeen(channelId, loadedMs ?? getBackendNow())
    },
    [activity, channelId],
  )
  const mark = useEffectEvent(() => {
    const newsId = findNews()
    // With a later time, the channel would stay new once they have scrolled there.
    if (newsId) activity.updateEntityNewestEvent(channelId, messageIdToTime(newsId))
    else if (isWhole()) markSeen()
  })
  useEffect(() => {
    if (!isPresent) return
    activity.increaseEntityActivityCounter(channelId)
    mark()
    return () => {
      mark()
      activity.reduceEntityActivityCounter(channelId)
    }
  }, [activity, channelId, isPresent])
  return markSeen
}
