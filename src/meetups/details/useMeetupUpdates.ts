import { useEffect, useRef } from 'react'
import { useRefresh } from '@/core/graphql/QueryViewContext'
import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { usePush } from '@/core/realtime/usePush'
import { TimeMs } from '@/core/time/TimeMs'
import { delay } from '@/core/time/timeout'

const PAUSE_MS = 2 * TimeMs.SECOND

/** Refreshes at once, then once more for all that happens until it is over and the pause has passed. */
function createUpdates(refresh: () => Promise<unknown>) {
  let isBusy = false
  let isWanted = false
  let isStopped = false
  return {
    async update() {
      isWanted = true
      if (isBusy) return
      isBusy = true
      while (isWanted && !isStopped) {
        isWanted = false
        await Promise.all([refresh(), delay(PAUSE_MS)])
      }
      isBusy = false
    },
    stop() {
      isStopped = true
    },
  }
}

/** Keeps the page around it fresh while others join, leave, comment on or change the meetup. */
export function useMeetupUpdates(topicId: string): void {
  const refresh = useRefresh()
  const latest = useRef<ReturnType<typeof createUpdates>>(undefined)
  useEffect(() => {
    const updates = createUpdates(refresh)
    latest.current = updates
    return updates.stop
  }, [refresh])
  usePush(topicId, PushJsonAction.MEETUP_UPDATED, () => latest.current?.update())
}
