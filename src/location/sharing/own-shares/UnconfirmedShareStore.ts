import { BaseStorage } from '@/core/storage/BaseStorage'

/**
 * Somebody asks to share their location with a conversation or, as its host, with a meetup, or to stop the share `shareId`.
 * It has one of the three ids.
 */
export interface ShareRequest {
  userId: string
  channelId?: string
  eventId?: string
  shareId?: string
}

export interface UnconfirmedShare extends ShareRequest {
  /** In epoch milliseconds, by the backend's clock: somebody may correct that of the device. */
  askedAt: number
}

/**
 * Starts and stops of shares that the backend has not confirmed, by the id in the request. Such a share may run although the
 * person thinks that nobody sees them, so this stays when the app closes.
 */
export const UnconfirmedShareStore = new BaseStorage<Record<string, UnconfirmedShare>>(
  'UnconfirmedShareStore',
)

export const getUnconfirmedIds = (userId: string): string[] =>
  Object.entries({ ...UnconfirmedShareStore.getStore() })
    .filter(([, share]) => share?.userId === userId)
    .map(([id]) => id)
