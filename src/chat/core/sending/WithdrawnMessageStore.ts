import { BaseStorage } from '@/core/storage/BaseStorage'

export interface WithdrawnMessage {
  channelId: string
  senderId: string
  sentAt: number
}

/**
 * What people have deleted before there was an answer, by the ids of the messages. Others may have received it, so it is
 * remembered when the app closes, but without its text.
 */
export const WithdrawnMessageStore = new BaseStorage<Record<string, WithdrawnMessage>>(
  'WithdrawnMessageStore',
)
