import { createContext, useContext, useSyncExternalStore } from 'react'

/** What is known of a chat channel's activity. Times are in milliseconds since 1970; what is missing counts as 0. */
export interface ActivityStatus {
  lastEventHeardMs?: number
  /** The person has seen everything until then. */
  lastEventSeenMs?: number
  /** Since the person has last seen something new. */
  eventsHeardCount?: number
}

/** The newest value is read at once, also before those who follow it hear of it. */
export interface ActivityV2 {
  /** Whether it is on screen, so that nothing new there is unseen. */
  entityIsVisiblyActive(entityId: string): boolean
  /** A view of the entity opens. */
  increaseEntityActivityCounter(entityId: string): void
  /** It closes again. */
  reduceEntityActivityCounter(entityId: string): void
  getActivityStateForEntity(entityId: string): ActivityStatus | undefined
  /** Never moves back. */
  updateEntityLastSeen(entityId: string, timeMs: number): void
  /** Whatever is stored, the given fields replace it; so with `updateEntityStatusBatched`, for many entities. */
  updateEntityStatus(entityId: string, status: ActivityStatus): void
  /** Something happened there. What is older than what is known says nothing new. */
  updateEntityNewestEvent(entityId: string, timeMs: number): void
  updateEntityStatusBatched(statuses: Readonly<Record<string, ActivityStatus>>): void
  /** The fallback tells until when everything counts as seen in an entity that has never been opened. */
  entityHasUnseen(entityId: string, fallback?: Pick<ActivityStatus, 'lastEventSeenMs'>): boolean
  getEntityUnseenActivityCount(entityId: string): number
  /** Calls back after changes, once a second at most. */
  subscribe(onChange: () => void): () => void
}

const nothing = () => {}

export const ActivityV2Context = createContext<ActivityV2>({
  entityIsVisiblyActive: () => false,
  increaseEntityActivityCounter: nothing,
  reduceEntityActivityCounter: nothing,
  getActivityStateForEntity: () => undefined,
  updateEntityLastSeen: nothing,
  updateEntityStatus: nothing,
  updateEntityNewestEvent: nothing,
  updateEntityStatusBatched: nothing,
  entityHasUnseen: () => false,
  getEntityUnseenActivityCount: () => 0,
  subscribe: () => nothing,
})

/** For those who tell what happens and what is seen. It stays the same object, and what it says does not redraw them. */
export const useActivityV2 = (): ActivityV2 => useContext(ActivityV2Context)

/**
 * For those who show what is unseen. They are drawn again when their own answer changes:
 *
 *     const hasUnseen = useUnseenActivity((activity) => activity.entityHasUnseen(channel.id))
 */
export function useUnseenActivity<Answer extends string | number | boolean>(
  read: (activity: ActivityV2) => Answer,
): Answer {
  const activity = useActivityV2()
  return useSyncExternalStore(activity.subscribe, () => read(activity))
}
