import { type PropsWithChildren, useEffect, useState } from 'react'
import { ActivityV2Context } from './ActivityV2Context'
import { createActivityV2 } from './createActivityV2'

/** Keeps what is new to one person, for as long as they are signed in. Somebody else needs a provider of their own. */
export function ActivityV2Provider({ userId, children }: PropsWithChildren<{ userId: string }>) {
  const [{ activity, saveNow }] = useState(() => createActivityV2(userId))
  useEffect(() => {
    // The phone may end the app without another word, while a change still waits to be written.
    document.addEventListener('visibilitychange', saveNow)
    return () => {
      document.removeEventListener('visibilitychange', saveNow)
      saveNow()
    }
  }, [saveNow])
  return <ActivityV2Context value={activity}>{children}</ActivityV2Context>
}
