import { type PropsWithChildren, useEffect, useState } from 'react'
import { ActivityV2Context } from './ActivityV2Context'
import { createUnseenActivity } from './createUnseenActivity'

/** Tracks what one person has not seen yet. It reads `userId` only once, so it needs that as its `key`, too. */
export function ActivityV2Provider({ userId, children }: PropsWithChildren<{ userId: string }>) {
  const [{ activity, saveNow }] = useState(() => createUnseenActivity(userId))
  useEffect(() => {
    // The phone may end an app in the background without notice, so pending changes are stored when it goes there.
    document.addEventListener('visibilitychange', saveNow)
    return () => {
      document.removeEventListener('visibilitychange', saveNow)
      saveNow()
    }
  }, [saveNow])
  return <ActivityV2Context value={activity}>{children}</ActivityV2Context>
}
