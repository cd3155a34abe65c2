import { BaseStorage } from '@/core/storage/BaseStorage'

/** Somebody has asked to share their location with a conversation, or as its host with a meetup. */
export interface ShareStart {
  userId: string
  channelId?: string
  eventId?: string
}

interface StoredStart extends ShareStart {
  /** In epoch milliseconds, by the backend's clock: somebody may correct that of the device. */
  startedAt: number
}

/**
 * The starts that the backend has not answered, by the id of the conversation or the meetup. Their shares may run although
 * nobody knows of them, so this stays when the app closes.
 */
export const ShareStartStore = new BaseStorage<Record<string, StoredStart>>('ShareStartStore')
