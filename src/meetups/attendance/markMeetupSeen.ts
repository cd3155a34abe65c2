import type { Environment } from 'relay-runtime'
import { perSession } from '@/core/graphql/perSession'
import { MarkMeetupsSeenMutation } from './MarkMeetupsSeenMutation'

const QUIET_MS = 200

interface Batch {
  /** The meetups that were seen but not yet sent to the backend. */
  ids: Set<string>
  timer?: ReturnType<typeof setTimeout>
}

const getBatch = perSession((): Batch => ({ ids: new Set() }))

/** Marks a meetup as seen. Many rows do so at once while scrolling, so they share one request. */
export function markMeetupSeen(environment: Environment, meetupId: string): void {
  const batch = getBatch(environment)
  batch.ids.add(meetupId)
  clearTimeout(batch.timer)
  batch.timer = setTimeout(() => {
    const meetupIds = [...batch.ids]
    batch.ids.clear()
    // After a failure, the meetup stays new, and is marked the next time somebody looks at it.
    MarkMeetupsSeenMutation.commit(environment, { meetupIds }).catch(() => {})
  }, QUIET_MS)
}
