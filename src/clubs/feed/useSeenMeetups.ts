import { useEffect, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { markMeetupSeen } from '@/meetups/attendance/markMeetupSeen'

/**
 * Collects the ids of meetups that have been in view. They are marked as seen only when the page closes, so that they
 * stay highlighted as new until then.
 */
export function useSeenMeetups(): Set<string> {
  const environment = useRelayEnvironment()
  const [seenMeetups] = useState(() => new Set<string>())
  useEffect(
    () => () => {
      for (const id of seenMeetups) markMeetupSeen(environment, id)
    },
    [environment, seenMeetups],
  )
  return seenMeetups
}
