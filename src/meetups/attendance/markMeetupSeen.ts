import type { Environment } from 'relay-runtime'
import { MarkMeetupsSeenMutation } from './MarkMeetupsSeenMutation'

const QUIET_MS = 200

/** What each session has seen and not told yet. */
const waiting = new WeakMap<Environment, { ids: Set<string>; timer?: ReturnType<typeof setTimeout> }>()

/** Takes the "new" off a meetup. Rows come and go in crowds: their marks wait for a quiet moment and go together. */
export function markMeetupSeen(environment: Environment, meetupId: string): void {
  const batch = waiting.get(environment) ?? { ids: new Set() }
  waiting.set(environment, batch)
  batch.ids.add(meetupId)
  clearTimeout(batch.timer)
  batch.timer = setTimeout(() => {
    waiting.delete(environment)
    // A mark that is lost comes again the next time that somebody looks.
    MarkMeetupsSeenMutation.commit(environment, { meetupIds: [...batch.ids] }).catch(() => {})
  }, QUIET_MS)
}
