import type { Environment } from 'relay-runtime'
import { MarkMeetupsSeenMutation } from './MarkMeetupsSeenMutation'

const QUIET_MS = 200

/** For each session, the meetups that were seen but not yet sent to the backend. */
const waiting = new WeakMap<Environment, { ids: Set<string>; timer?: ReturnType<typeof setTimeout> }>()

/** Marks a meetup as seen. Many rows do so at once while scrolling, so they share one request. */
export function markMeetupSeen(environment: Environment, meetupId: string): void {
  const batch = waiting.get(environment) ?? { ids: new Set() }
  waiting.set(environment, batch)
  batch.ids.add(meetupId)
  clearTimeout(batch.timer)
  batch.timer = setTimeout(() => {
    waiting.delete(environment)
    // After a failure the meetup stays new, and is marked the next time that somebody looks at it.
    MarkMeetupsSeenMutation.commit(environment, { meetupIds: [...batch.ids] }).catch(() => {})
  }, QUIET_MS)
}
