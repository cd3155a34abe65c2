import { throttle } from 'es-toolkit'
import { BaseStorage } from '@/core/storage/BaseStorage'
import { deviceClock } from '@/core/time/hearBackendTime'
import { TimeMs } from '@/core/time/TimeMs'
import type { ActivityStatus, ActivityV2 } from './ActivityV2Context'

interface ActivityV2Record {
  /** By the entity's id. */
  activityStatus: Record<string, ActivityStatus>
}

/** What one person has seen on this device. It is stored for each user id, and kept after a logout. */
export function createUnseenActivity(userId: string) {
  const store = new BaseStorage<ActivityV2Record>(`ActivityV2Store:${userId}`, { activityStatus: {} })
  // Changed in place, so that every reader gets the newest values at once.
  const statuses = store.get('activityStatus')!
  const openViews = new Map<string, number>()
  const listeners = new Set<() => void>()

  const flush = throttle(() => {
    store.updateStore({ activityStatus: statuses })
    for (const onChange of listeners) onChange()
  }, TimeMs.SECOND)

  const countOpenViews = (id: string) => openViews.get(id) ?? 0
  const change = (id: string, status: ActivityStatus) => {
    statuses[id] = { ...statuses[id], ...status }
  }

  const activity: ActivityV2 = {
    entityIsVisiblyActive: (id) => countOpenViews(id) > 0,
    increaseEntityActivityCounter: (id) => void openViews.set(id, countOpenViews(id) + 1),
    reduceEntityActivityCounter: (id) => void openViews.set(id, Math.max(0, countOpenViews(id) - 1)),
    getActivityStateForEntity: (id) => statuses[id],

    updateEntityLastSeen(id, timeMs) {
      if (timeMs <= (statuses[id]?.lastEventSeenMs ?? 0)) return
      activity.updateEntityStatus(id, { lastEventSeenMs: timeMs, eventsHeardCount: 0 })
    },
    updateEntityStatus(id, status) {
      change(id, status)
      flush()
    },
    updateEntityNewestEvent(id, timeMs) {
      const { lastEventHeardMs = 0, eventsHeardCount = 0 } = statuses[id] ?? {}
      if (timeMs <= lastEventHeardMs) return
      activity.updateEntityStatus(id, { lastEventHeardMs: timeMs, eventsHeardCount: eventsHeardCount + 1 })
    },
    updateEntityStatusBatched(changes) {
      for (const [id, status] of Object.entries(changes)) change(id, status)
      flush()
    },

    entityHasUnseen(id, fallback) {
      const { lastEventHeardMs = 0, lastEventSeenMs } = statuses[id] ?? {}
      // The fallback is a time from this device's clock, but events have the backend's.
      const firstSeenMs = fallback?.lastEventSeenMs ? fallback.lastEventSeenMs - deviceClock.aheadMs : 0
      return lastEventHeardMs > (lastEventSeenMs || firstSeenMs)
    },
    getEntityUnseenActivityCount: (id) => statuses[id]?.eventsHeardCount ?? 0,

    subscribe(onChange) {
      listeners.add(onChange)
      return () => listeners.delete(onChange)
    },
  }
  return { activity, saveNow: flush.flush }
}
