import { BaseStorage } from '@/core/storage/BaseStorage'

/**
 * A request to share somebody's location with a conversation or, as its host, with a meetup, or to stop the share
 * `shareId`. It has one of the three ids.
 */
export interface ShareRequest {
  userId: string
  channelId?: string
  eventId?: string
  shareId?: string
  /** True if the person has archived the conversation, so that all their shares with it have to end. */
  isArchived?: boolean
}

export interface UnconfirmedShare extends ShareRequest {
  /** In epoch milliseconds, by the backend's clock, as somebody may correct the device's. */
  askedAt: number
}

/**
 * Requests to start or stop a share that the backend has not confirmed, by the id in the request. The share may be
 * running although the person thinks that nobody sees them, so these are kept when the app closes.
 */
export const UnconfirmedShareStore = new BaseStorage<Record<string, UnconfirmedShare>>(
  'UnconfirmedShareStore',
)

export const getUnconfirmedIds = (userId: string): string[] =>
  Object.entries({ ...UnconfirmedShareStore.getStore() })
    .filter(([, share]) => share?.userId === userId)
    .map(([id]) => id)
