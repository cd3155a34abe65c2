import { BaseStorage } from '@/core/storage/BaseStorage'

/** As much of a message as it takes to find it. */
export interface WithdrawnMessage {
  id: string
  sender: { id: string }
  sentAt: number
}

/**
 * What people have deleted before there was an answer, by the ids of the messages. Others may have received it, so it is
 * remembered when the app closes, but without its text.
 */
export const WithdrawnMessageStore = new BaseStorage<
  Record<string, { channelId: string; message: WithdrawnMessage }>
>('WithdrawnMessageStore')
