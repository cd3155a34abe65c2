import { createContext, useContext, useSyncExternalStore } from 'react'

/** What is known about a chat channel's activity. Times are in milliseconds since 1970; what is missing counts as 0. */
export interface ActivityStatus {
  lastEventHeardMs?: number
  /** The person has seen everything up to then. */
  lastEventSeenMs?: number
  /** How many events there were since the person last looked. */
  eventsHeardCount?: number
}

/** Its functions always return the newest value, even before `subscribe` has reported the change. */
export interface ActivityV2 {
  /** Whether a view of the entity is open, so that callers can mark new events in it as seen. */
  entityIsVisiblyActive(entityId: string): boolean
  /** To be called when a view of the entity opens. */
  increaseEntityActivityCounter(entityId: string): void
  /** To be called when a view of the entity closes. */
  reduceEntityActivityCounter(entityId: string): void
  getActivityStateForEntity(entityId: string): ActivityStatus | undefined
  /** Ignores a time before the last one. */
  updateEntityLastSeen(entityId: string, timeMs: number): void
  /** Replaces the given fields, even by older times. So does `updateEntityStatusBatched`, for many entities. */
  updateEntityStatus(entityId: string, status: ActivityStatus): void
  /** Counts a new event. Ignores one that is not newer than the newest known. */
  updateEntityNewestEvent(entityId: string, timeMs: number): void
  updateEntityStatusBatched(statuses: Readonly<Record<string, ActivityStatus>>): void
  /** `fallback` is for an entity that was never opened: everything up to its time counts as seen. */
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

/** For components that report events, or what was seen. The object stays the same, so changes don't re-render them. */
export const useActivityV2 = (): ActivityV2 => useContext(ActivityV2Context)

/**
 * For components that show what is unseen. They re-render only when their own result changes:
 *
 *     const hasUnseen = useUnseenActivity((activity) => activity.entityHasUnseen(channel.id))
 */
export function useUnseenActivity<Answer extends string | number | boolean>(
  read: (activity: ActivityV2) => Answer,
): Answer {
  const activity = useActivityV2()
  return useSyncExternalStore(activity.subscribe, () => read(activity))
}
